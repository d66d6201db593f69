#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

class DailyRewardsPanel;

// Points at the first day of the calendar, and praises the player once it is collected.
class FTEDailyRewardsCommand final : public TypedBaseCommand<FTEDailyRewardsCommand> {
 public:
  static Ref<FTEDailyRewardsCommand> Create(BaseCommand* parent, DailyRewardsPanel* /*dailyRewardsPanel*/) {
    return TypedBaseCommand::Create(parent);
  }

  void HidePanel() { NotBuilt("tutorials: the cover over the calendar"); }
  void MarkFteComplete() { NotBuilt("tutorials: the checkpoint of the daily rewards"); }
  Routine ShowCompletePopup() { co_return NotBuilt("tutorials: the praise after the first daily reward"); }

 private:
  Routine RunInternal() override { co_return NotBuilt("tutorials: the tour of the daily rewards"); }
};

// Explains the event that rewards spending.
class FTETieredSpenderCommand final : public TypedBaseCommand<FTETieredSpenderCommand> {
 private:
  Routine RunInternal() override { co_return NotBuilt("tutorials: the tour of the reward path"); }
};
