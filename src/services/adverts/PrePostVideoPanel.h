#pragma once
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

// Covers the screen before and behind a video: first with the sponsor's picture, then dark.
class PrePostVideoPanel final : public BasePanel {
 public:
  Routine FadeOutSponsor();  // ends at once if the picture has already faded

 private:
  Part<PlayTween> sponsorFadeOut{this, "sponsorFadeOut"};
  bool hasFaded = false;
};

Ref<PrePostVideoPanel> CreatePrePostVideoPanel();
