#pragma once
#include <string>

// Milestones for the social network. They wait until the player has decided about them.
namespace FacebookEventManager {
void Init();
void LogActivateApp();
void LogRegistration(const std::string& method);
void LogTutorialComplete();
}  // namespace FacebookEventManager
