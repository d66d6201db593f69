#pragma once
#include <map>
#include <string>
#include <string_view>
#include <vector>

// The services of others that a handset offers. This program reaches none of them: every call returns at once with
// the answer of a service that isn't there, and is recorded for tests. Those that answer by events have their
// clients in engine/outside/.
namespace OutsideServices {
struct Call {
  std::string service, what;
  std::map<std::string, std::string> details;
};
// For "analytics", "attribution" and all that wants no answer.
void Record(std::string_view service, std::string_view what, std::map<std::string, std::string> details = {});
const std::vector<Call>& Calls();

// An account elsewhere to sign in with: the social network, "Apple".
bool SignIn(std::string_view service);  // false: it failed

void AskForReview(std::string_view title, std::string_view text);  // The store would show its own dialog.
}  // namespace OutsideServices
