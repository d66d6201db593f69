/*
 * Runs the panel with all milestones until the player closes it or goes back. A click on the
 * upgrade button fades the panel out, runs the membership command and brings the panel back with
 * fresh contents, as often as the player likes.
 */
#include "progression/goals/AllRewardsCommand.h"

#include "progression/goals/AllRewardsPanel.h"
#include "services/EventLogic.h"
#include "shop/promotions/bonus/BonusMenuPanel.h"
#include "shop/store/membership/UpgradeMembershipCommand.h"
#include "ui/Covered.h"
#include "ui/NoClickPanel.h"

Ref<AllRewardsCommand> AllRewardsCommand::Create(BaseCommand* parent, BonusMenuPanel* bonusMenuPanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->bonusMenuPanel = bonusMenuPanel;
  return command;
}

Routine AllRewardsCommand::RunInternal() {
  EventLogic::LogEvent("GoalsAndAchievements", "Goals", "Navigation", "AllRewardsPanel");
  const GoalsConfig& goals = GoalsConfig::Instance();
  const auto noClickPanel = Own(CreateNoClickPanel());
  const auto rewardsPanel = Own(goals.isFte ? CreateFTEAllRewardsPanel() : CreateAllRewardsPanel());
  rewardsPanel->Init(goals.goalMilestones);
  bonusMenuPanel->SetHeaderLabels();

  const auto clicks = rewardsPanel->CreateClickListener();
  while (rewardsPanel->IsUpgradeButton(co_await clicks->NextOrBack())) {
    rewardsPanel->FadeOut();
    // Lives to the end of this pass, so it still holds while the panel is refilled.
    const Covered below{noClickPanel};
    co_await Call(UpgradeMembershipCommand::Create(this));
    // Drops the clicks gathered in the meantime, which the loop would otherwise take for new ones.
    clicks->PopAll();
    // The membership may have changed, and Init decides again whether the upgrade button shows.
    rewardsPanel->Init(goals.goalMilestones);
    rewardsPanel->FadeIn();
  }
}
