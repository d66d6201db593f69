#include "avatar/editor/AvatarApparelTransitionPanel.h"

#include "ui/tweens/TweenSides.h"

PANEL(CreateAvatarApparelTransitionPanel, AvatarApparelTransitionPanel, "AvatarApparelTransistionPanel", BaseWidth)

// The badges overlap, so the hidden one must let touches through.
void AvatarApparelTransitionPanel::Created() {
  ClickListener::DisableGameObject(avatarButton->gameObject);
  ClickListener::DisableGameObject(apparelButton->gameObject);
}

void AvatarApparelTransitionPanel::TweenBadge(Button* button, int tweenGroup, bool& isShown, bool toShow) {
  if (std::exchange(isShown, toShow) == toShow) return;
  (toShow ? ClickListener::EnableGameObject : ClickListener::DisableGameObject)(button->gameObject);
  TweenSides::Play(playTween, toShow ? tweenGroup : -tweenGroup);
}
