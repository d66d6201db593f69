/*
 * Creates the rating panel, merges its four controls into one click listener, and fades it by
 * playing one of two tween groups on the same player.
 */
#include "services/RateThisAppPanel.h"

#include "ui/ClickListener.h"
#include "ui/tweens/TweenSides.h"

PANEL(CreateRateAppPanel, RateThisAppPanel, "RateThisAppPanel", FixedSize)

Ref<ClickListener> RateThisAppPanel::CreateClickListener() const {
  return ListenTo(yesButton, noButton, backgroundButton, closeButton);
}
Routine RateThisAppPanel::FadeIn() { return TweenSides::PlayAndWait(playTween, fadeInTweenGroup); }
Routine RateThisAppPanel::FadeOut() { return TweenSides::PlayAndWait(playTween, fadeOutTweenGroup); }
