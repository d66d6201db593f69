/*
 * Reveals the rewards, then handles clicks until the player closes the panel or goes back.
 * FollowWeek runs beside that loop and sets the buttons anew once the week has ended, even if the
 * player clicks nothing.
 */
#include "progression/goals/GoalRewardsCommand.h"

#include "progression/goals/GoalRewardsModalPanel.h"
#include "shop/store/membership/UpgradeMembershipCommand.h"
#include "ui/Covered.h"
#include "ui/NoClickPanel.h"

Ref<GoalRewardsCommand> GoalRewardsCommand::Create(BaseCommand* parent, std::vector<GoalsConfig::Milestone> rewards,
                                                   const BalanceMark& balance) {
  const auto command = TypedBaseCommand::Create(parent);
  command->rewards = std::move(rewards);
  command->balance = balance;
  return command;
}

Routine GoalRewardsCommand::RunInternal() {
  // With no rewards the command ends before it creates a panel.
  if (rewards.empty()) co_return;
  const auto noClickPanel = Own(CreateNoClickPanel());
  const auto rewardsPanel = Own(CreateGoalRewardsPanel());
  co_await rewardsPanel->RevealPrizes(rewards, balance);

  // Started without co_await, or the clicks would wait for the end of the week.
  StartRoutine(FollowWeek(rewardsPanel));
  const auto clicks = rewardsPanel->CreateClickListener();
  while (co_await clicks->NextOrBack() == rewardsPanel->upgradeMembershipButton->gameObject) {
    // Covers both panels until the end of this pass, so the buttons are set before the panel is
    // uncovered.
    const Covered below{rewardsPanel, noClickPanel};
    co_await Call(UpgradeMembershipCommand::Create(this));
    rewardsPanel->SetButtons();
  }
}

Routine GoalRewardsCommand::FollowWeek(Ref<GoalRewardsModalPanel> rewardsPanel) {
  co_await Until([] { return GoalsConfig::Instance().HasWeekEnded(); });
  rewardsPanel->SetButtons();
}
