/*
 * Opens the section on the rewards tab if daily rewards are available, and otherwise on the XP
 * tab. The rewards tab is driven by a child command, which EndDailyRewards stops when the player
 * changes to the XP tab or leaves the section.
 */
#include "shop/promotions/bonus/daily/DailyBonusCommand.h"

#include "data/images/DynamicButton.h"
#include "engine/ui/controls/Toggle.h"
#include "shop/promotions/bonus/BonusLogic.h"
#include "shop/promotions/bonus/BonusMenuPanel.h"
#include "shop/promotions/bonus/daily/DailyRewardsCommand.h"

void DailyBonusCommand::OnRun() {
  dailyBonusEntry = Own(bonusMenuPanel->CreateDailyBonusEntry());
  if (BonusLogic::DailyRewardsAvailable()) {
    ClickedDailyRewards();
  } else {
    ClickedDailyXP();
  }
  bonusMenuPanel->SetHeaderLabels();
  bonusMenuPanel->SetBlips();
}

void DailyBonusCommand::ClickedDailyRewards() {
  bonusMenuPanel->dailyRewardsButton->GetToggle()->Set(true);
  // Init comes before Run because it hides the days, which the command shows again once it has the
  // calendar.
  dailyBonusEntry->Init(ViewDailyBonusPanel::Mode::DailyRewards);
  dailyRewardsCommand = DailyRewardsCommand::Create(this, dailyBonusEntry->dailyRewardsPanel, bonusMenuPanel);
  dailyRewardsCommand->Run();
}

void DailyBonusCommand::ClickedDailyXP() {
  bonusMenuPanel->dailyXPButton->GetToggle()->Set(true);
  BonusLogic::UpdateLastSeenDailyXPBonusBlip();
  bonusMenuPanel->SetBlips();
  EndDailyRewards();
  dailyBonusEntry->Init(ViewDailyBonusPanel::Mode::DailyXP);
}

void DailyBonusCommand::EndDailyRewards() {
  // There is no child command if the section opened on the XP tab, or if that tab has already
  // ended it.
  if (!dailyRewardsCommand) return;
  dailyRewardsCommand->Exit();
  dailyRewardsCommand->Destroy();
  dailyRewardsCommand = nullptr;
}
