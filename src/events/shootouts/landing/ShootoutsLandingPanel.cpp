/*
 * Drives the shootout's main screen. Init passes the session to every landing component below the
 * panel, and UpdateComponents then sends each of them the same state, with a tween out before and
 * a tween in after a change of page. Failures gather in one visitor, which goes back to the
 * caller.
 */
#include "events/shootouts/landing/ShootoutsLandingPanel.h"

#include "ui/tweens/PlayTweenHelper.h"

using PlayTweenHelper::PlayTweenAndWaitForFinish;

PANEL(CreateShootoutsLandingPanel, ShootoutsLandingPanel, "Shootouts/Landing/ShootoutsLandingPanel", BaseWidth)

void ShootoutsLandingTab::UpdateComponent(ShootoutsComponentVisitor&, const ShootoutsLandingState& state) {
  gameObject->Find<Toggle>()->Set(NameOf(state.mode) == *mode, Toggle::Notify::No);
}

std::vector<IShootoutsLandingComponent*> ShootoutsLandingPanel::Components() const {
  return gameObject->FindAllInChildren<IShootoutsLandingComponent>(GameObject::Search::All);
}
void ShootoutsLandingPanel::Init(ShootoutsComponentVisitor& visitor, const Ref<ShootoutsNavSession>& session) {
  leaderboards->ListenWith(clicks);
  for (IShootoutsLandingComponent* component : Components()) component->Init(visitor, session);
}

// The state is taken by value because the routine can pause at the tween, and a reference might
// not outlive that.
RoutineOf<ShootoutsComponentVisitor> ShootoutsLandingPanel::UpdateComponents(ShootoutsLandingState state) {
  const bool isOtherPage = state.mode != shownMode;
  // On the first update `shownMode` is Invalid, so there is no old page to move out.
  if (isOtherPage && shownMode != ShootoutsLandingState::ModeType::Invalid) {
    co_await PlayTweenAndWaitForFinish(playTabTween, outTabTweenGroup);
  }
  shownMode = state.mode;
  ShootoutsComponentVisitor visitor;
  for (IShootoutsLandingComponent* component : Components()) component->UpdateComponent(visitor, state);
  // Not awaited: the caller gets the visitor while the new page is still moving in. An update
  // within the same page plays no tween.
  if (isOtherPage) PlayTweenHelper::PlayTweenGroup(playTabTween, inTabTweenGroup, true);
  co_return visitor;
}

Routine ShootoutsLandingPanel::PlayPanelTweenIn() { return PlayTweenAndWaitForFinish(playPanelTween, inTweenGroup); }
Routine ShootoutsLandingPanel::PlayPanelTweenOut() { return PlayTweenAndWaitForFinish(playPanelTween, outTweenGroup); }

Ref<ClickListener> ShootoutsLandingPanel::CurrentClicks() {
  // The buttons are registered on each call, with the same listener that the leaderboard rows use,
  // so one wait covers both.
  ShootoutsButton::ListenTo(gameObject, *clicks);
  return clicks;
}
void ShootoutsLandingPanel::Lock(bool isLocked) {
  for (const auto& tab : tabToggles) {
    if (isLocked) {
      tab->DisallowClick();
    } else {
      tab->AllowClick();
    }
  }
}
