/*
 * Passes errors, breadcrumbs and the player's identity to `CrashlyticsJex`, and adds a breadcrumb
 * for each exception that reaches the engine's log. The other breadcrumb functions build their
 * text and hand it to the plain `LeaveBreadcrumb`.
 */
#include "services/ErrorTrackingManager.h"

#include "engine/object/Log.h"
#include "engine/object/World.h"
#include "services/CrashlyticsJex.h"

namespace ErrorTrackingManager {
// Logs the stack, not the message, because the message can contain the player's input.
static void OnLog(const LogLine& line) {
  // `LeaveBreadcrumb` itself logs at Debug level, so without the test of the level each breadcrumb
  // would cause another.
  if (line.level == LogLevel::Exception) LeaveBreadcrumb("UnhandledException - " + line.stack);
}
void Init() {
  OnLogLine().Add(World::Now().Root(), OnLog);
  CrashlyticsJex::Init();
}

void LeaveBreadcrumb(std::string_view text) {
  ::Log(LogLevel::Debug, text, "breadcrumb");
  CrashlyticsJex::Log(text);
}
// The id tells objects of the same name apart: object 42 gives "42 - " and the text.
void LeaveBreadcrumb(const GameObject& object, std::string_view text) {
  LeaveBreadcrumb(std::to_string(object.id) + " - " + std::string(text));
}
// A false condition stops nothing here; the caller has to act on the result.
bool BreadCrumbAssert(bool condition, std::string_view function, std::string_view conditionText) {
  if (!condition) LeaveBreadcrumb(std::string(function) + " - " + std::string(conditionText));
  return condition;
}

void CustomError(std::string_view message) { CrashlyticsJex::LogError(message); }
void LogHandledException(const std::exception& exception) { CrashlyticsJex::LogException(exception); }
void Log(std::string_view message) { CrashlyticsJex::Log(message); }
void LogError(std::string_view message) { CrashlyticsJex::LogError(message); }

void SetUserIdentifier(std::string_view userId) { CrashlyticsJex::SetUserIdentifier(userId); }
void SetUsername(std::string_view username) { CrashlyticsJex::SetUserName(username); }
}  // namespace ErrorTrackingManager
