#include "tutorial/state/FTELogic.h"

#include "core/strings/StringTable.h"
#include "progression/goals/GoalsConfig.h"
#include "shop/gear/SponsorLogic.h"
#include "shop/promotions/bonus/BonusLogic.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerHoleSession.h"
#include "state/player/PlayerLogic.h"
#include "tutorial/state/FTEStatusManager.h"
#include "tutorial/state/FteEventLogic.h"
#include "ui/device/DeviceLogic.h"

namespace FTELogic {
bool IsTooHighLevelForMandatoryFte() {
  const auto& player = PlayerLogic::CurrentPlayer();
  if (!player) return false;
  return (player->level >= 2 && player->fteCurrentStep == "NOT_STARTED") ||
         (player->level >= 20 && player->fteCurrentStep != "DONE");
}
bool ExcludeReturningPlayer() {
  const auto& player = PlayerLogic::CurrentPlayer();
  return player && player->level > 5 && IsDone(Mandatory::Done);
}

bool ShowSwingTraining() {
  return !IsMandatoryFteComplete() && !FTEStatusManager::IsFTEComplete() && !SwingDeviceManager::IsDeviceMode();
}
bool ForceToGoals() {
  return ShowGoals() || (GoalsConfig::Instance().isFte && *BonusLogic::isAllMilestoneGoalsComplete);
}
bool ShowAchievements() {
  const GoalsConfig& goals = GoalsConfig::Instance();
  return !goals.goalMilestones.empty() && (!goals.isFte || goals.currentStars >= 40);
}

std::string ProgressionForBotGame() {
  if (IsReadyForSecondBotGame()) return ProgressionFor(Mandatory::SecondMatch);
  return IsReadyForThirdBotGame() ? ProgressionFor(Mandatory::ThirdMatch) : "";
}
std::string BotGameFteMessage() {
  if (!HasCompletedFirstBotGame()) return StringTable::GetExpandedString("fte.mandatory.coinRoom");
  if (!IsReadyForThirdBotGame() || SponsorLogic::SponsorActiveOrInCoolDown()) return {};
  return StringTable::GetExpandedString("fte.mandatory.sponsorshipReminder");
}

bool ShowModularFte(Module module) {
  if (ExcludeReturningPlayer() || IsDone(module)) return false;
  FteEventLogic::LogModularFte(module);
  return true;
}
bool ShowGameModesFte() {
  return ShowModularFte(DeviceLogic::IsDesktopBuild() ? Module::GameModesDesktop : Module::GameModesMobile);
}

std::shared_ptr<ShotResult> LastShot() { return GameLogic::Game().ActivePlayerHoleSession().GetLastShotResult(); }
}  // namespace FTELogic
