/*
 * Leads the player through the finished goals and then on to the next place. After an optional
 * welcome dialog, each call of CollectNextGoal picks the next thing to point at. HidePanel covers
 * the time in between: it swaps the pointing cover for a transparent panel, which the next
 * CollectNextGoal removes.
 */
#include "tutorial/tours/FTEGoalsCommand.h"

#include "core/commands/HoldWhile.h"
#include "core/events/KeysOff.h"
#include "menu/header/HeaderCommand.h"
#include "progression/goals/GoalsProgressEntry.h"
#include "progression/goals/ViewGoalsPanel.h"
#include "shop/promotions/bonus/BonusMenuPanel.h"
#include "tutorial/covers/FTECoverPanel.h"
#include "tutorial/state/SetFteCheckpointCommand.h"
#include "tutorial/tours/TourDialog.h"
#include "ui/NoClickPanel.h"
#include "ui/OwnPanel.h"

static constexpr TourDialog goalsWelcome{
    .title = "FTEGoals.Welcome.title", .text = "FTEGoals.Welcome.message", .name = "GoalDialog"};

Ref<FTEGoalsCommand> FTEGoalsCommand::Create(BaseCommand* parent, ViewGoalsPanel* goalsPanel, BonusMenuPanel* menu) {
  const auto command = TypedBaseCommand::Create(parent);
  command->viewGoalsPanel = goalsPanel;
  command->bonusMenuPanel = menu;
  return command;
}

Routine FTEGoalsCommand::Begin() {
  BeginHold(this, keysOff, KeysOff());
  if (FTELogic::ShowGoals()) co_await goalsWelcome.Show(Ref<BaseCommand>(this));
  // Until this is set, CollectNextGoal removes the transparent panel but points at nothing. The
  // call below makes up for any that came too early.
  hasBegun = true;
  CollectNextGoal();
}

void FTEGoalsCommand::HidePanel() {
  if (coverPanel) coverPanel->Activate(false);
  // Repeated calls keep the one panel that is already there.
  if (!noClickPanel) noClickPanel = OwnPanel(this, NoClickPanel::CreateTransparent());
}

void FTEGoalsCommand::CollectNextGoal() {
  if (noClickPanel) std::exchange(noClickPanel, nullptr)->Destroy();
  if (!hasBegun || !viewGoalsPanel) return;  // A reward may be collected before the welcome dialog.
  for (const auto& goal : viewGoalsPanel->goals) {
    // The first goal with a visible button wins. If goals 1 and 3 are ready, this points at 1, and
    // at 3 once the button of 1 is hidden.
    if (goal->collectButton->gameObject->IsActiveInTree()) return PointAt(goal->collectReference);
  }
  if (FTELogic::ShowGoals()) {
    SetFteCheckpointCommand::Create(nullptr, FTELogic::Mandatory::Goals)->RunAndDestroy();
    PointAt(bonusMenuPanel ? static_cast<GameObject*>(bonusMenuPanel->fteDailyBonus) : nullptr);
  } else if (FTELogic::ShowApparelFte()) {
    PointAt(HeaderCommand::Create(nullptr)->BackButtonFTEReference(), true);
  } else {
    EndHold(keysOff);  // The player is free to look around.
  }
}

void FTEGoalsCommand::PointAt(GameObject* target, bool isBackButton) {
  // One cover serves all targets. HidePanel may have switched it off, so it is activated again
  // each time.
  if (!coverPanel) coverPanel = OwnPanel(this, CreateFTECoverPanel());
  coverPanel->Activate(true);
  using enum FTECoverPanel::BubblePrefab;
  coverPanel->Init({.referenceObject = target, .bubblePrefab = isBackButton ? TopLeft : Left});
}
