#pragma once
#include <string>

namespace FTELogic {
enum class Module;
}

// The milestones of the tutorial, for the analytics. A player who has finished it reports none.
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

// Whoever has finished it reports these, too.
void LogModularFte(FTELogic::Module module);
void LogSubStep(const std::string& step, const std::string& action);
}  // namespace FteEventLogic
