/*
 * Animates one card of the achievement reveal. Init fills in the texts and the medal and puts the
 * entrance tweens at their start; AnimateIn then plays them while EffectsTimer runs beside it for
 * sounds and particles. PositionForNextItem moves the card one step further each time it is
 * called. AccelerateReveal rewrites the timings that the other routines read, so it works both
 * before and during the entrance.
 */
#include "progression/achievements/AchievementCompletedEntry.h"

#include "core/strings/StringTable.h"
#include "ui/tweens/PlayTweenHelper.h"

void AchievementCompletedEntry::Init(const AchievementsCompleteCommand::AchievementPrizeData& prize) {
  achievementName->SetText(StringTable::GetExpandedString("Achievement.Name." + prize.id));
  awardIcon->Init(prize.id, prize.level);
  prizeDescription->SetText(ShowReward(prize.reward, RewardLook::Style::Completed).description);
  // Without this the card would show in its final pose until AnimateIn starts.
  for (Tween* tween : Tween::AllOf(*gameObject, animateInTweenGroup, true)) tween->Sample(0, false);
}

Routine AchievementCompletedEntry::AnimateIn() {
  StartRoutine(EffectsTimer());
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, animateInTweenGroup);
}

Routine AchievementCompletedEntry::EffectsTimer() {
  co_await Seconds(iconAlphaTween->duration);
  iconSound->Play();
  // The delay is read again after this wait, so a card that is accelerated meanwhile skips the
  // second sound.
  co_await Seconds(iconTransformTween->delay);
  if (iconTransformTween->delay > 0) achievementSound->Play();  // Accelerated cards play only one sound.
  completeParticles->Play();
}

Routine AchievementCompletedEntry::PositionForNextItem() {
  // Each step starts where the last one ended. With a step of -250, a target x of 0 becomes -250,
  // then -500.
  positionTween->from = positionTween->to;
  positionTween->to.x += float(*horizontalTweenValue);
  return PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, moveAsideTweenGroup, PlayTween::Direction::Forward,
                                                    true);
}

void AchievementCompletedEntry::AccelerateReveal() {
  const float duration = *acceleratedDurationValue;
  completeParticles->duration = duration;
  completeParticles->lifetime = {duration / 2, duration};
  for (Tween* tween : gameObject->FindAllInChildren<Tween>(GameObject::Search::All)) {
    // The pulse keeps its own timing.
    if (tween->group == pulseTweenGroup) continue;
    tween->delay = 0;
    tween->duration = duration;
    if (tween->IsEnabled()) tween->PlayForward();  // Restart tweens that wait for their old delay.
  }
}
