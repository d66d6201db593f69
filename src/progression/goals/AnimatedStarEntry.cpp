/*
 * Flies a star from a goal's row to the week's header and counts it on arrival. AwardStar sets
 * both ends of the path and starts the tween, whose end calls FinishAnimation.
 */
#include "progression/goals/AnimatedStarEntry.h"

#include "engine/sound/SoundClip.h"
#include "events/coins/WeeklyRewardsHeaderEntry.h"
#include "progression/goals/GoalsProgressEntry.h"
#include "ui/tweens/PlayTweenHelper.h"

// Multiplies the present durations, so calls add up: 0.5 twice leaves a quarter of the time.
void AnimatedStarEntry::ScaleDuration(float factor) {
  for (Tween* tween : gameObject->FindAllInChildren<Tween>()) tween->duration *= factor;
}

void AnimatedStarEntry::AwardStar(GoalsProgressEntry& row, WeeklyRewardsHeaderEntry* header) {
  progressEntry = header;
  // Row and header have other parents than the star, so their world positions are converted to the
  // space of the star's parent.
  const Transform& layer = gameObject->Parent()->transform;
  flight->from = layer.InverseTransformPoint(row.starsLabel->gameObject->transform.Position());
  flight->to = layer.InverseTransformPoint(header->currentStarsLabel->gameObject->transform.Position());
  row.PlayStarBounce();
  playTween->OnceFinished(this, [this] { FinishAnimation(); });
  PlayTweenHelper::PlayTweenGroup(playTween, playTween->group, true);
}

void AnimatedStarEntry::FinishAnimation() {
  // The sound has to outlast the star.
  UiSounds::Play(Ref<SoundClip>(playSound->Clip()), playSound->Volume());
  // The header is held weakly, as it may be gone before the star lands.
  if (progressEntry) progressEntry->IncrementStars();
  gameObject->Destroy();
}
