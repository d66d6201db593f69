#pragma once
#include <map>
#include <string>
#include <string_view>
#include <vector>

// The services of others that a handset offers. This program reaches none of them: every call returns at once with
// the answer of a service that isn't there, and is recorded for tests.
namespace OutsideServices {
struct Call {
  std::string service, what;
  std::map<std::string, std::string> details;
};
// For "analytics", "attribution" and all that wants no answer.
void Record(std::string_view service, std::string_view what, std::map<std::string, std::string> details = {});
const std::vector<Call>& Calls();

// An account elsewhere to sign in with: the social network, "Apple", the achievements.
inline constexpr bool IsSignedIn(std::string_view /*service*/) { return false; }
bool SignIn(std::string_view service);  // false: it failed

// Push messages work, but no device gets a token.
inline constexpr bool hasPushMessages = true;
inline std::string PushToken() { return {}; }

// Adverts, offer walls, surveys.
enum class ShowResult { None, Cancelled, Completed };
inline constexpr bool IsReady(std::string_view /*service*/) { return false; }
ShowResult Show(std::string_view service, std::string_view placement);

bool AskForReview();                                                  // false: the store has no such dialog
bool ShowNativeAlert(std::string_view title, std::string_view text);  // false: nor has the system
}  // namespace OutsideServices
