#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "progression/goals/GoalsConfig.h"
#include "state/player/BalanceMark.h"

class GoalRewardsModalPanel;

// Reveals the rewards of milestones that were just redeemed, and offers the memberships that bring more.
class GoalRewardsCommand final : public TypedBaseCommand<GoalRewardsCommand> {
 public:
  // `balance` must be taken before the milestones are redeemed.
  static Ref<GoalRewardsCommand> Create(BaseCommand* parent, std::vector<GoalsConfig::Milestone> rewards,
                                        const BalanceMark& balance);

 private:
  Routine RunInternal() override;
  Routine FollowWeek(Ref<GoalRewardsModalPanel> rewardsPanel);

  std::vector<GoalsConfig::Milestone> rewards;
  BalanceMark balance;
};
