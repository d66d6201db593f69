#pragma once
#include <string>

namespace FTELogic {
enum class Module;
}

// Logs the milestones of the tutorial for the analytics, unless the player has already finished the tutorial.
namespace FteEventLogic {
void LogAccountCreation();
void LogSwingTrainingStart();
void LogPuttTrainingComplete();
void LogMatchMakingStart();
void LogFteGameStart();
void LogFteGameComplete();
void LogLevelUpStart();
void LogClubRental();
void LogCoinLobby();
void LogApparelBox();
void LogApparelTutorialStart();
void LogApparelEquip();
void LogApparelUpgrade();
void LogAvatarSelectionBegin();
void LogAvatarSelectionEnd();
void LogSponsorBegin();
void LogSponsorEnd();

// Also logged for players who have finished the tutorial.
void LogModularFte(FTELogic::Module module);
void LogSubStep(const std::string& step, const std::string& action);
}  // namespace FteEventLogic
