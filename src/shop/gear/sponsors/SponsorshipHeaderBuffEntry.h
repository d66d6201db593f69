#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "ui/widgets/TimerLabel.h"

// One thing that helps the player for a time, with what is left of it.
class SponsorshipHeaderBuffEntry final : public TemplateParts {
 public:
  Event<void()> OnTimerExpired;

  void Init(const std::string& textureUrl, const std::optional<DateTime>& endTime, bool isSponsor);

 private:
  Part<GUIStreamedTexture> texture{this, "texture"};
  Part<TimerLabel> timer{this, "timer"};
  Part<GameObject> sponsorMark{this, "sponsorMark"};
};
