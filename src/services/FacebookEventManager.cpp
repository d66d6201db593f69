#include "services/FacebookEventManager.h"

#include "core/NotBuilt.h"

namespace FacebookEventManager {
void Init() { NotBuilt("events for the social network"); }
void LogActivateApp() {}
void LogRegistration(const std::string&) {}
void LogTutorialComplete() {}
}  // namespace FacebookEventManager
