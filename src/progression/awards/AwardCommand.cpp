/*
 * Reports each award and then shows it, waiting for its panel before the next one; outside ranked
 * games it does neither.
 */
#include "progression/awards/AwardCommand.h"

#include "progression/awards/AwardPanel.h"
#include "services/achievements/AchievementManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"

Routine AwardCommand::RunInternal() {
  if (GameLogic::Game().GetGameMode() != GameMode::Ranked) co_return;
  for (const Award& award : awards) {
    AchievementManager::ReportAchievement(award);
    const auto awardPanel = Own(CreateAwardPanel());
    co_await awardPanel->ShowAward(award);
    awardPanel->Destroy();
  }
}
