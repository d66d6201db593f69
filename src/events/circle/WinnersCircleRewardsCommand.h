#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "events/circle/WinnersCircleRewardsPanel.h"

// Shows what the shot of the winners' circle has won: its chest opens, and the packs among the prizes after it. A miss
// is shown, too, with the distance when it was close.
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
