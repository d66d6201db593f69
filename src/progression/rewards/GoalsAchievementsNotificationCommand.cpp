#include "progression/rewards/GoalsAchievementsNotificationCommand.h"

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
  const auto banner = OwnPanel(this, CreateRewardsNotificationPanel());
  banner->Init(code, achievementID);
  co_await banner->ShowForAWhile();
}
