/*
 * Runs the tour of the daily rewards calendar: a welcome dialog, then a cover that points at the
 * button of day 1. Begin ends there and doesn't wait for the reward to be collected. HidePanel,
 * MarkFteComplete and ShowCompletePopup are public, so that the later steps can be driven from
 * outside. If day 1 can't be collected, Begin runs the last two itself.
 */
#include "tutorial/tours/FTEDailyRewardsCommand.h"

#include "core/events/KeysOff.h"
#include "shop/promotions/bonus/BonusMenuCommand.h"
#include "shop/promotions/bonus/daily/DailyRewardsPanel.h"
#include "tutorial/covers/FTECoverPanel.h"
#include "tutorial/state/SetFteCheckpointCommand.h"
#include "tutorial/tours/TourDialog.h"
#include "ui/OwnPanel.h"

static constexpr TourDialog dailyWelcome{
    .title = "FTEDailyRewards.Welcome.title", .text = "FTEDailyRewards.Welcome.message", .name = "7DayRewardDialog"};
static constexpr TourDialog dailyComplete{.title = "FTEDailyRewards.Complete.title",
                                          .text = "FTEDailyRewards.Complete.message",
                                          .button = "Generic.Goals",
                                          .name = "GoalsRedirect"};

Ref<FTEDailyRewardsCommand> FTEDailyRewardsCommand::Create(BaseCommand* parent, DailyRewardsPanel* dailyRewardsPanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->dailyRewardsPanel = dailyRewardsPanel;
  return command;
}

Routine FTEDailyRewardsCommand::Begin() {
  StartRoutine(Hold(KeysOff()));
  co_await dailyWelcome.Show(Ref<BaseCommand>(this));
  // The panel is held weakly and the welcome dialog may stay open for long, so it is checked only
  // after that wait.
  DailyRewardsEntry* first = dailyRewardsPanel ? dailyRewardsPanel->FindDay1() : nullptr;
  if (!first || !first->CanCollect()) {  // The reward was already collected, but the step wasn't reported.
    MarkFteComplete();
    co_return co_await ShowCompletePopup();
  }
  coverPanel = OwnPanel(this, CreateFTECoverPanel());
  coverPanel->Init({.referenceObject = first->button->gameObject, .bubblePrefab = FTECoverPanel::BubblePrefab::Left});
}

void FTEDailyRewardsCommand::HidePanel() {
  // There is no cover before the welcome dialog is dismissed, nor if day 1 couldn't be collected.
  if (coverPanel) coverPanel->Activate(false);
}
void FTEDailyRewardsCommand::MarkFteComplete() {
  SetFteCheckpointCommand::Create(nullptr, FTELogic::Mandatory::DailyRewards)->RunAndDestroy();
}
Routine FTEDailyRewardsCommand::ShowCompletePopup() {
  co_await dailyComplete.Show(Ref<BaseCommand>(this));
  // Without a bonus menu in the command tree, the tour ends with the popup.
  if (auto* menu = FindCommand<BonusMenuCommand>(Root())) menu->RunSection(BonusMenuCommand::Section::Goals);
}
