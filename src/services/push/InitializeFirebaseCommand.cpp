/*
 * Checks the platform's services and starts crash reporting only if their status is
 * `PushClient::kAvailable`; any other status is logged as an error.
 */
#include "services/push/InitializeFirebaseCommand.h"

#include "core/logging/DebugUtils.h"
#include "engine/outside/PushClient.h"
#include "services/CrashlyticsJex.h"

void InitializeFirebaseCommand::OnRun() {
  PushClient::Instance().CheckAndFixDependencies([](const std::string& status) {
    Log(LogLevel::Debug, "The platform's services: " + status, "push");
    if (status == PushClient::kAvailable) {
      CrashlyticsJex::Init();
    } else {
      DebugUtils::LogError("The platform's services are not available: " + status);
    }
  });
}
