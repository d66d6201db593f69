#pragma once
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

// Covers the screen before and behind a video: first with the sponsor's picture, then dark.
class PrePostVideoPanel final : public BasePanel {
 public:
  Routine FadeOutSponsor();  // It ends at once when the picture has gone already.

 private:
  Part<PlayTween> sponsorFadeOut{this, "sponsorFadeOut"};
  bool hasFaded = false;
};

Ref<PrePostVideoPanel> CreatePrePostVideoPanel();
