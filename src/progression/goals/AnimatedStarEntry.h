#pragma once
#include "engine/sound/SoundSource.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/templates/TemplateParts.h"

class GoalsProgressEntry;
class WeeklyRewardsHeaderEntry;

// A star that flies from a goal to the week's count, and is destroyed there.
class AnimatedStarEntry final : public TemplateParts {
 public:
  void ScaleDuration(float factor);
  void AwardStar(GoalsProgressEntry& row, WeeklyRewardsHeaderEntry* header);

 private:
  void FinishAnimation();

  Part<TweenPosition> flight{this, "flight"};
  Part<PlayTween> playTween{this, "flight"};
  Part<SoundSource> playSound{this, "flight"};
  Weak<WeeklyRewardsHeaderEntry> progressEntry;
};
