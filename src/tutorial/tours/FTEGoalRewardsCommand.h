#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "progression/goals/GoalsConfig.h"
#include "state/player/BalanceMark.h"

// Reveals the rewards of a milestone in the first-time goals.
class FTEGoalRewardsCommand final : public TypedBaseCommand<FTEGoalRewardsCommand> {
 public:
  static Ref<FTEGoalRewardsCommand> Create(BaseCommand* parent, GameObject* multipleRewardsEntry,
                                           std::vector<GoalsConfig::Milestone> milestones, const BalanceMark& balance);

 private:
  Routine RunInternal() override;

  Weak<GameObject> multipleRewardsEntry;  // the template of the reveal
  std::vector<GoalsConfig::Milestone> milestones;
  BalanceMark balance;
};
