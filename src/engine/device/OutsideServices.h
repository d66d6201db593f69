#pragma once
#include <map>
#include <string>
#include <string_view>
#include <vector>

// Third-party services of a handset. This program reaches none of them: every call is recorded for tests and returns at
// once, as if the service were unavailable. Services that reply with events have their clients in engine/outside/.
namespace OutsideServices {
struct Call {
  std::string service, what;
  std::map<std::string, std::string> details;
};
// For services that send no reply, such as "analytics" and "attribution".
void Record(std::string_view service, std::string_view what, std::map<std::string, std::string> details = {});
const std::vector<Call>& Calls();

// Signs in with an account of another service, such as "Apple".
bool SignIn(std::string_view service);  // false: it failed

void AskForReview(std::string_view title, std::string_view text);  // The store would show its own dialog.
}  // namespace OutsideServices
