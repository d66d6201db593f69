/*
 * Runs one banner from start to end. `Create` stores the event code and the achievement's id,
 * which `RunInternal` reads once the command runs. Missing strings are fetched before the panel is
 * filled, because `Init` looks up its texts at once and does not update them later.
 */
#include "progression/rewards/GoalsAchievementsNotificationCommand.h"

#include "data/RefreshExternalStringsCommand.h"
#include "progression/rewards/GoalsAchievementsNotificationPanel.h"
#include "ui/OwnPanel.h"

Ref<GoalsAchievementsNotificationCommand> GoalsAchievementsNotificationCommand::Create(
    BaseCommand* parent, EventCode code, const std::string& achievementId) {
  const auto command = TypedBaseCommand::Create(parent);
  command->code = code;
  command->achievementID = achievementId;
  return command;
}

Routine GoalsAchievementsNotificationCommand::RunInternal() {
  // After a change of language, the achievement's name may not have arrived yet.
  co_await RefreshExternalStringsCommand::RunIfMissing(Ref<BaseCommand>(this), Importance::Decoration);
  const auto banner = OwnPanel(this, CreateRewardsNotificationPanel());
  banner->Init(code, achievementID);
  co_await banner->ShowForAWhile();
}
