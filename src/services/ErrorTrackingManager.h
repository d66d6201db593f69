#pragma once
#include <exception>
#include <string>
#include <string_view>

class GameObject;

// Records errors and breadcrumbs, the trail that leads up to a crash. These functions never fail. Don't pass secrets.
namespace ErrorTrackingManager {
void Init();

void LeaveBreadcrumb(std::string_view text);
void LeaveBreadcrumb(const GameObject& object, std::string_view text);
// `source` is the class and method that handles the pushed event: "PlayShotCommand.OnRavorerEventReceived".
template <class PushedEvent>
void LeaveEventBreadcrumb(std::string_view source, const PushedEvent& event) {
  LeaveBreadcrumb(std::string(source) + ": " + event.ToBreadcrumb());
}
// Returns `condition`, and leaves a breadcrumb if it is false.
bool BreadCrumbAssert(bool condition, std::string_view function, std::string_view conditionText);

void CustomError(std::string_view message);
void LogHandledException(const std::exception& exception);
void Log(std::string_view message);
void LogError(std::string_view message);

// Called at every sign-in.
void SetUserIdentifier(std::string_view userId);
void SetUsername(std::string_view username);
}  // namespace ErrorTrackingManager
