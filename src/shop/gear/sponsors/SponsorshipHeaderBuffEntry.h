#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "ui/widgets/TimerLabel.h"

// An active boost with its remaining time.
class SponsorshipHeaderBuffEntry final : public TemplateParts {
 public:
  Event<void()> OnTimerExpired;

  void Init(const std::string& textureUrl, const std::optional<DateTime>& endTime, bool isSponsor);
  void ShowEnded();  // replaces the picture and the timer, for lack of room

 private:
  Part<GameObject> picture{this, "picture"};
  Part<GUIStreamedTexture> texture{this, "texture"};
  Part<TimerLabel> timer{this, "timer"};
  Part<GameObject> ended{this, "ended"};
  Part<GameObject> sponsorMark{this, "sponsorMark"};
};
