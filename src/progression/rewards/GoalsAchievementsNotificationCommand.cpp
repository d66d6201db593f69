#include "progression/rewards/GoalsAchievementsNotificationCommand.h"

#include "core/config/MobileConfigRepository.h"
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
  panel = OwnPanel(this, CreateRewardsNotificationPanel());
  panel->Init(code, achievementID);
  const auto clicks = panel->CreateClickListener();
  const auto& times = MobileConfigRepository::Vars().multiplayer.invitedPlay;
  const Seconds timeOut(times.inviteBannerTimeout > 0 ? times.inviteBannerTimeout : times.inviteResponseTimeout);
  co_await Until([&] { return !clicks->IsEmpty() || !timeOut.KeepWaiting(); });
  co_await panel->ClosePanel();
}
