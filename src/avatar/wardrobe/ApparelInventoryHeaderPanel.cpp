/*
 * Tweens a title bar in and out and names the current view on it. ChangeView() waits for the way
 * out before FadeIn() sets the text, so the label changes while the bar is away.
 */
#include "avatar/wardrobe/ApparelInventoryHeaderPanel.h"

#include "core/strings/StringTable.h"
#include "ui/tweens/TweenSides.h"

PANEL(CreateApparelInventoryHeaderPanel, ApparelInventoryHeaderPanel, "ApparelInventoryHeaderPanel", BaseWidth)

Routine ApparelInventoryHeaderPanel::ChangeView(Player::ApparelViewState view) {
  co_await FadeOut();
  co_await EndOfFrame();
  co_await FadeIn(view);
}

Routine ApparelInventoryHeaderPanel::FadeIn(Player::ApparelViewState view) {
  isOffScreen = false;
  const bool isStats = view == Player::ApparelViewState::Stats;
  gearViewModeLabel->SetText(StringTable::GetString(isStats ? "Generic.Abilities" : "Generic.Appearance"));
  co_await TweenSides::PlayAndWait(playTween, panelOnTweenGroup);
}

Routine ApparelInventoryHeaderPanel::FadeOut() {
  // Set before the tween, so it is already true while the bar is still moving out.
  isOffScreen = true;
  co_await TweenSides::PlayAndWait(playTween, panelOffTweenGroup);
}
