#pragma once
#include <optional>
#include <string>
#include <sys/types.h>

#include "localserver/LocalServer.h"

// Another player's client: this program once more, with the test that plays for them. That one is disabled, so that
// it runs only here.
class OtherClient {
 public:
  OtherClient(const LocalServer& server, const std::string& test);
  ~OtherClient();  // kills it
  OtherClient(const OtherClient&) = delete;

  bool HasEnded();
  bool HasSucceeded() { return HasEnded() && *status == 0; }

 private:
  pid_t process = -1;
  int ended = 0;
  std::optional<int> status;
};
