#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/api/progression/GetPlayerLoginCalendarRequest.h"

class BonusMenuPanel;
class DailyRewardsPanel;
class FTEDailyRewardsCommand;

// The calendar of rewards for signing in. A tap on an unlocked day collects all rewards that are due.
class DailyRewardsCommand final : public TypedBaseCommand<DailyRewardsCommand> {
 public:
  static Ref<DailyRewardsCommand> Create(BaseCommand* parent, DailyRewardsPanel* dailyRewardsPanel,
                                         BonusMenuPanel* bonusMenuPanel);

  bool IsShowingFte() const;

 private:
  void OnRun() override { StartCoroutineWithSuspend(RunInternal()); }  // never ends by itself, even without a calendar
  Routine RunInternal() override;
  RoutineOf<bool> LoadCalendar();
  void StartTourIfDue();
  Routine Collect();
  Routine EndTour();

  Weak<DailyRewardsPanel> dailyRewardsPanel;
  Weak<BonusMenuPanel> bonusMenuPanel;
  std::vector<LoginCalendarPeriod> periods;
  Ref<FTEDailyRewardsCommand> fteDailyRewardsCommand;
};
