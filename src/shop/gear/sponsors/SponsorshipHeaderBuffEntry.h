#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "ui/widgets/TimerLabel.h"

// One thing that helps the player for a time, with what is left of it.
class SponsorshipHeaderBuffEntry final : public TemplateParts {
 public:
  Event<void()> OnTimerExpired;

  void Init(const std::string& textureUrl, const std::optional<DateTime>& endTime, bool isSponsor);
  void ShowEnded();  // there is room for nothing else

 private:
  Part<GameObject> picture{this, "picture"};
  Part<GUIStreamedTexture> texture{this, "texture"};
  Part<TimerLabel> timer{this, "timer"};
  Part<GameObject> ended{this, "ended"};
  Part<GameObject> sponsorMark{this, "sponsorMark"};
};
