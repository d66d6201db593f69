/*
 * Declares a reward card whose animations are told apart by tween group numbers. Several parts are
 * different components looked up under the same object name, so renaming such an object affects
 * all of them.
 */
#pragma once
#include "engine/draw/ParticleSystem.h"
#include "engine/sound/SoundSource.h"
#include "engine/ui/Label.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/motion/Tweens.h"
#include "progression/achievements/AchievementsCompleteCommand.h"
#include "progression/awards/AchievementCareerAwardIcon.h"
#include "progression/rewards/RewardEntry.h"

// The card of one level of an achievement: its medal appears, then its reward.
class AchievementCompletedEntry final : public RewardEntry {
 public:
  // Call this before AnimateIn, as it sets the start of the entrance.
  void Init(const AchievementsCompleteCommand::AchievementPrizeData& prize);
  Routine AnimateIn();
  // Finishes when the card has moved one step aside; can be called repeatedly.
  Routine PositionForNextItem();
  void AccelerateReveal();

 private:
  // Takes its timing from iconAlphaTween and iconTransformTween.
  Routine EffectsTimer();

  // Must match the group numbers of the tweens on the card.
  static constexpr int animateInTweenGroup = 25, moveAsideTweenGroup = 30, pulseTweenGroup = 100;

  Part<Label> achievementName{this, "achievementName"};
  Part<Label> prizeDescription{this, "prizeDescription"};
  Part<AchievementCareerAwardIcon> awardIcon{this, "awardIcon"};
  Part<SoundSource> iconSound{this, "awardIcon"};
  Part<TweenAlpha> iconAlphaTween{this, "awardIcon"};
  Part<SoundSource> achievementSound{this, "prizesParent"};
  Part<TweenScale> iconTransformTween{this, "prizesParent"};
  Part<ParticleSystem> completeParticles{this, "completeParticles"};
  Part<PlayTween> playTween{this, "playTween"};
  Part<TweenPosition> positionTween{this, "playTween"};
  // Seconds that each tween lasts once accelerated.
  Value<float> acceleratedDurationValue{this, "acceleratedDurationValue", 0.1f};
  // Added to the target x at each step; negative values move the card left.
  Value<int> horizontalTweenValue{this, "horizontalTweenValue", -250};
};
