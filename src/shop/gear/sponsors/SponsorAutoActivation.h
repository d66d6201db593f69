/*
 * Ties the labels, logo and tween of one panel to their names; a caller creates the panel, then
 * awaits its Routine with the purchase flag and the cost.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

// Announces an automatically activated sponsor and its cost.
class SponsorAutoActivation final : public BasePanel {
 public:
  Routine AnimateInAndWait(bool purchased, std::int32_t cost);

 private:
  Part<Label> activeLabel{this, "activeLabel"}, costLabel{this, "costLabel"};
  Part<GameObject> costObject{this, "costObject"};
  Part<TextureWidget> sponsorLogo{this, "sponsorLogo"};
  Part<PlayTween> playTween{this, "playTween"};
  Value<float> exitDelay{this, "exitDelay", 0.25F};
};

Ref<SponsorAutoActivation> CreateSponsorAutoActivation();
