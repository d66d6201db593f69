/*
 * Declares the rating panel, with its parts tied to names in the layout. The caller awaits
 * `FadeIn`, then a click from the listener, then `FadeOut`.
 */
#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

class ClickListener;

// Asks whether the player likes the game.
class RateThisAppPanel final : public BasePanel {
 public:
  // The two answers are public because the caller compares the clicked object with them.
  Part<Button> yesButton{this, "yesButton"};
  Part<Button> noButton{this, "noButton"};

  Ref<ClickListener> CreateClickListener() const;
  Routine FadeIn();
  Routine FadeOut();

 private:
  Part<GameObject> backgroundButton{this, "backgroundButton"};
  Part<Button> closeButton{this, "closeButton"};
  Part<PlayTween> playTween{this, "playTween"};
  // The groups must differ, since both fades use `playTween` and the number alone tells them
  // apart.
  Value<int> fadeInTweenGroup{this, "fadeInTweenGroup", 10};
  Value<int> fadeOutTweenGroup{this, "fadeOutTweenGroup", -10};
};

Ref<RateThisAppPanel> CreateRateAppPanel();
