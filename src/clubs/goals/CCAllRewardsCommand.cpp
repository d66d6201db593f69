/*
 * Shows the club milestones held in GoalsConfig, which must be filled before this runs because
 * nothing is loaded here.
 */
#include "clubs/goals/CCAllRewardsCommand.h"

#include "core/events/ApplicationEventManager.h"
#include "progression/goals/AllRewardsPanel.h"
#include "ui/NoClickPanel.h"

Routine CCAllRewardsCommand::RunInternal() {
  const auto noClickPanel = Own(CreateNoClickPanel());
  const auto rewardsPanel = Own(CreateCCHomeGoalsAllRewardsPanel());
  rewardsPanel->Init(GoalsConfig::Instance().ccGoalMilestones);
  const auto clicks = rewardsPanel->CreateClickListener();
  // NextOrBack also reports Android's back key, as a special object. The empty loop discards it
  // and waits for the next click.
  while (co_await clicks->NextOrBack() == ApplicationEventManager::AndroidBackKeyObject()) {
  }
}
