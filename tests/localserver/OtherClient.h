#pragma once
#include <optional>
#include <string>
#include <sys/types.h>

#include "localserver/LocalServer.h"

// Another player's client: a second process of this program, with the test that plays for that player. The test is
// disabled, so that it only runs here.
class OtherClient {
 public:
  OtherClient(const LocalServer& server, const std::string& test);
  ~OtherClient();  // kills the process
  OtherClient(const OtherClient&) = delete;

  bool HasEnded();
  bool HasSucceeded() { return HasEnded() && *status == 0; }

 private:
  pid_t process = -1;
  int ended = 0;
  std::optional<int> status;
};
