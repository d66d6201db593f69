#pragma once
#include <string>

// Milestones for the social network. They are held back until the player has decided about consent.
namespace FacebookEventManager {
void Init();
void LogActivateApp();
void LogRegistration(const std::string& method);
void LogTutorialComplete();
}  // namespace FacebookEventManager
