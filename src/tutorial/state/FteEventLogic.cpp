#include "tutorial/state/FteEventLogic.h"

#include "services/EventLogic.h"
#include "tutorial/state/FTELogic.h"

namespace FteEventLogic {
namespace {
void LogMilestone(const char* number, const char* label) {
  if (!FTELogic::IsMandatoryFteComplete()) EventLogic::LogFteEvent(number, label);
}
struct Milestone {
  const char *number, *label;
};
// Each of the three matches has its own milestone.
void LogOfMatch(const Milestone& first, const Milestone& second, const Milestone& third) {
  const Milestone& one = FTELogic::IsReadyForThirdBotGame() ? third : FTELogic::HasSeenRentalFte() ? second : first;
  LogMilestone(one.number, one.label);
}
}  // namespace

void LogAccountCreation() { LogMilestone("01", "AccountCreated"); }
void LogSwingTrainingStart() { LogMilestone("02", "StartSwingTraining"); }
void LogPuttTrainingComplete() { LogMilestone("03", "CompletePuttTraining"); }
void LogMatchMakingStart() { LogMilestone("04", "1stMatchmaking"); }
void LogFteGameStart() { LogOfMatch({"05", "1stMatchStart"}, {"10", "2ndMatchStart"}, {"17", "3rdMatchStart"}); }
void LogFteGameComplete() { LogOfMatch({"06", "1stMatchEnd"}, {"11", "2ndMatchEnd"}, {"18", "3rdMatchEnd"}); }
void LogLevelUpStart() { LogMilestone("07", "LevelUp"); }
void LogClubRental() { LogMilestone("08", "ClubRental"); }
void LogCoinLobby() {
  if (FTELogic::IsReadyForThirdBotGame()) {
    LogMilestone("16", "CoinRoomChoose");
  } else {
    LogMilestone("09", "CoinLobbyTutorial");
  }
}
void LogApparelBox() { LogMilestone(FTELogic::IsReadyForThirdBotGame() ? "19" : "12", "ApparelBox"); }
void LogApparelTutorialStart() { LogMilestone("13", "ApparelTutorialStart"); }
void LogApparelEquip() { LogMilestone("14", "EquipApparel"); }
void LogApparelUpgrade() { LogMilestone("15", "UpgradeApparel"); }
void LogAvatarSelectionBegin() { LogMilestone("20", "AvatarBegin"); }
void LogAvatarSelectionEnd() { LogMilestone("21", "AvatarEnd"); }
void LogSponsorBegin() { LogMilestone("22", "SponsorTutorialBegin"); }
void LogSponsorEnd() { LogMilestone("23", "SponsorTutorialEnd"); }

void LogModularFte(FTELogic::Module module) { EventLogic::LogModularFteEvent(FTELogic::ProgressionFor(module)); }
void LogSubStep(const std::string& step, const std::string& action) {
  EventLogic::LogEvent("FTECompleteSubStep", {}, {}, {}, {}, {{"Step", step}, {"Action", action}});
}
}  // namespace FteEventLogic
