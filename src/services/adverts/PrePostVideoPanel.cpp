/*
 * Fades out the sponsor's picture at most once per panel; later calls end without playing the
 * tween.
 */
#include "services/adverts/PrePostVideoPanel.h"

#include "ui/tweens/TweenSides.h"

PANEL(CreatePrePostVideoPanel, PrePostVideoPanel, "PrePostVideoPanel", FixedSize)

Routine PrePostVideoPanel::FadeOutSponsor() {
  constexpr int fadeOutTweenGroup = -10;
  if (!std::exchange(hasFaded, true)) co_await TweenSides::PlayAndWait(sponsorFadeOut, fadeOutTweenGroup);
}
