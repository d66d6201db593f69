#pragma once
#include <map>
#include <string>

namespace localserver {

// The steps that the client and the store agreed on, written down in the README.
std::string DevicePassword(const std::string& deviceId, const std::string& username);

class Captcha {
 public:
  std::string Issue();
  bool IsAnswer(const std::string& answer) const;

 private:
  std::map<std::string, int> issued;  // number by the rest of its token
};

}  // namespace localserver
