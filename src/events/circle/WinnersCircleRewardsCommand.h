#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "events/circle/WinnersCircleRewardsPanel.h"

// Shows the result of the shot. After a win the chest opens, then the packs among the prizes. After a miss the distance
// is shown if it was close.
class WinnersCircleRewardsCommand final : public TypedBaseCommand<WinnersCircleRewardsCommand> {
 public:
  enum class CommandResult { Ok, Error };
  CommandResult result = CommandResult::Ok;

 private:
  using Look = WinnersCircleRewardsPanel::Look;

  Routine RunInternal() override;
  RoutineOf<Look> LoadChest(int target);
  Routine ShowWin(int target, std::vector<Reward> rewards);
  Routine ShowMiss();
  Routine AllowSkip(Ref<ClickListener> clicks);

  Ref<WinnersCircleRewardsPanel> rewardsPanel;
};
