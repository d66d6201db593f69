#include "services/ErrorTrackingManager.h"

#include "engine/object/GameObject.h"
#include "engine/object/Log.h"

namespace ErrorTrackingManager {
void Init() {}

void LeaveBreadcrumb(std::string_view text) { ::Log(LogLevel::Debug, text, "breadcrumb"); }
void LeaveBreadcrumb(const GameObject& object, std::string_view text) {
  LeaveBreadcrumb(std::to_string(object.id) + " - " + std::string(text));
}
bool BreadCrumbAssert(bool condition, std::string_view function, std::string_view conditionText) {
  if (!condition) LeaveBreadcrumb(std::string(function) + " - " + std::string(conditionText));
  return condition;
}

void CustomError(std::string_view message) { LogError(message); }
void LogHandledException(const std::exception& exception) { LogError(exception.what()); }
void Log(std::string_view message) { ::Log(LogLevel::Debug, message, "crash log"); }
void LogError(std::string_view message) { Log("ERROR: " + std::string(message)); }

void SetUserIdentifier(std::string_view) {}
void SetUsername(std::string_view, int) {}
void SubscribeUser() {}
void UnsubscribeUser() {}
}  // namespace ErrorTrackingManager
