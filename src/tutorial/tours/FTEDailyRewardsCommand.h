#pragma once
#include "core/commands/TypedBaseCommand.h"

class DailyRewardsPanel;
class FTECoverPanel;

// Points at the first day of the calendar, and leads on to the goals once it is collected.
class FTEDailyRewardsCommand final : public TypedBaseCommand<FTEDailyRewardsCommand> {
 public:
  static Ref<FTEDailyRewardsCommand> Create(BaseCommand* parent, DailyRewardsPanel* dailyRewardsPanel);
  void HidePanel();
  void MarkFteComplete();
  Routine ShowCompletePopup();

 private:
  void OnRun() override { StartRoutine(Begin()); }
  Routine Begin();

  Weak<DailyRewardsPanel> dailyRewardsPanel;
  Ref<FTECoverPanel> coverPanel;
};
