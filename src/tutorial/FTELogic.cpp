#include "tutorial/FTELogic.h"

#include "core/session/SessionLogic.h"
#include "progression/GoalsConfig.h"

bool FTELogic::IsTooHighLevelForMandatoryFte() {
  const auto& player = SessionLogic::ActivePlayer();
  if (!player) return false;
  return (player->level >= 2 && player->fteCurrentStep == "NOT_STARTED") ||
         (player->level >= 20 && player->fteCurrentStep != "DONE");
}
bool FTELogic::ShowAchievements() {
  const GoalsConfig& goals = GoalsConfig::Instance();
  return !goals.isFte || goals.currentStars >= 40;
}
