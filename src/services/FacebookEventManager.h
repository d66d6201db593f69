#pragma once
#include <string>

// Milestones for the social network, held back until the player has decided about them.
namespace FacebookEventManager {
void Init();
void LogActivateApp();
void LogRegistration(const std::string& method);
void LogTutorialComplete();
}  // namespace FacebookEventManager
