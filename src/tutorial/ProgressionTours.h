#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"
#include "progression/goals/GoalsConfig.h"

class BonusMenuPanel;
class LevelUpPanel;
class ViewGoalsPanel;

// Points at one finished goal after the other.
class FTEGoalsCommand final : public TypedBaseCommand<FTEGoalsCommand> {
 public:
  static Ref<FTEGoalsCommand> Create(BaseCommand* parent, ViewGoalsPanel* /*goalsPanel*/, BonusMenuPanel* /*menu*/) {
    return TypedBaseCommand::Create(parent);
  }
  void HidePanel() { NotBuilt("tutorials: the tour of the goals"); }
  void CollectNextGoal() { NotBuilt("tutorials: the tour of the goals"); }

 private:
  Routine RunInternal() override { co_return NotBuilt("tutorials: the tour of the goals"); }
};

// Reveals what the milestones of the first-time goals have brought.
class FTEGoalRewardsCommand final : public TypedBaseCommand<FTEGoalRewardsCommand> {
 public:
  static Ref<FTEGoalRewardsCommand> Create(BaseCommand* parent, GameObject* /*multipleRewardsEntry*/,
                                           const std::vector<GoalsConfig::Milestone>& /*rewards*/) {
    return TypedBaseCommand::Create(parent);
  }

 private:
  Routine RunInternal() override { co_return NotBuilt("tutorials: the rewards of the first-time goals"); }
};

// Points at the first club that a new level lends, then at the way on.
class FTELevelUpRentalCommand final : public TypedBaseCommand<FTELevelUpRentalCommand> {
 public:
  static Ref<FTELevelUpRentalCommand> Create(BaseCommand* parent, LevelUpPanel* /*levelUpPanel*/) {
    return TypedBaseCommand::Create(parent);
  }
  void ShowWait() { NotBuilt("tutorials: the tour of the first rental"); }
  void ShowContinue() { NotBuilt("tutorials: the tour of the first rental"); }
  void EndFte() { NotBuilt("tutorials: the tour of the first rental"); }

 private:
  Routine RunInternal() override { co_return NotBuilt("tutorials: the tour of the first rental"); }
};
