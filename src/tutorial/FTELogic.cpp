#include "tutorial/FTELogic.h"

#include "account/session/SessionLogic.h"
#include "progression/goals/GoalsConfig.h"
#include "services/EventLogic.h"
#include "shop/promotions/bonus/BonusLogic.h"
#include "ui/device/DeviceLogic.h"

namespace FTELogic {
static bool IsDone(int step) { return FTEProgression::GetMandatoryCompleted(step); }

bool IsTooHighLevelForMandatoryFte() {
  const auto& player = SessionLogic::ActivePlayer();
  if (!player) return false;
  return (player->level >= 2 && player->fteCurrentStep == "NOT_STARTED") ||
         (player->level >= 20 && player->fteCurrentStep != "DONE");
}
bool ShowAchievements() {
  const GoalsConfig& goals = GoalsConfig::Instance();
  return !goals.isFte || goals.currentStars >= 40;
}
bool IsMandatoryFteComplete() { return IsDone(7) || IsDone(9); }

bool ShowGoals() { return !IsDone(1); }
bool ForceToGoals() {
  return ShowGoals() || (GoalsConfig::Instance().isFte && *BonusLogic::isAllMilestoneGoalsComplete);
}
bool ShowDailyRewards() { return !IsDone(2); }
bool ShowApparelFte() { return IsDone(5) && !IsDone(6); }

static bool ShowModularFte(int module) {
  const auto& player = SessionLogic::ActivePlayer();
  const bool isReturningPlayer = IsDone(9) && player && player->level > 5;
  return !isReturningPlayer && !FTEProgression::GetModularCompleted(module);
}
bool ShowGameModesFte() { return ShowModularFte(DeviceLogic::IsDesktopBuild() ? 2 : 3); }
bool ShowSinglePlay() { return ShowModularFte(10); }
bool ShowZazUraz() { return ShowModularFte(12); }
bool ShowFriends() { return ShowModularFte(13); }
bool ShowFteBillboard() { return ShowModularFte(3); }
bool ShowSpinnerTip() { return ShowModularFte(23); }
bool ShowTieredSpender() { return ShowModularFte(24); }

bool ShowPuttTips() { return ShowModularFte(17); }
bool ShowGimme() { return ShowModularFte(18); }
bool ShowOpponentProfile() { return ShowModularFte(19); }
bool ShowOpponentChat() { return ShowModularFte(20); }
bool ShowMulligan() {
  if (!ShowModularFte(21)) return false;
  EventLogic::LogModularFteEvent("now you have a seen a mulligan");
  return true;
}

bool HasCompletedFirstBotGame() { return IsDone(3); }
bool HasSeenRentalFte() { return IsDone(4) || FTEProgression::GetModularCompleted(26); }
bool IsReadyForSecondBotGame() { return IsDone(3) && HasSeenRentalFte() && !IsDone(5); }
bool IsReadyForThirdBotGame() { return IsDone(6) && !IsDone(7); }
}  // namespace FTELogic
