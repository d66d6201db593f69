#pragma once
#include "shop/promotions/bonus/BonusSectionCommand.h"
#include "shop/promotions/bonus/daily/ViewDailyBonusPanel.h"

class DailyRewardsCommand;

// The section with two tabs: the calendar of daily rewards, and the XP bonus for playing on consecutive days.
class DailyBonusCommand final : public BonusSectionCommand<DailyBonusCommand> {
 public:
  ViewDailyBonusPanel::Mode GetMode() const { return dailyBonusEntry->mode; }

  void ClickedDailyRewards();
  void ClickedDailyXP();
  void ClickedHelp() { dailyBonusEntry->dailyXPBonusEntry->ToggleHelpWindow(); }

 private:
  void OnRun() override;
  void OnExit() override { EndDailyRewards(); }
  void EndDailyRewards();

  Ref<ViewDailyBonusPanel> dailyBonusEntry;
  Ref<DailyRewardsCommand> dailyRewardsCommand;
};
