/*
 * A reward row whose owner drives it in steps: `Init` sets icon and text, then the owner starts
 * the fade, and later the star burst.
 */
#pragma once
#include "engine/draw/ParticleSystem.h"
#include "engine/ui/Label.h"
#include "engine/ui/motion/Tweens.h"
#include "progression/rewards/RewardEntry.h"

// One reward: what it is, and how much of it.
class EarnedRewardsEntry final : public RewardEntry {
 public:
  // Public, because the owner may replace the phrase after `Init`.
  Part<Label> prizeDescription{this, "prizeDescription"};
  Part<TweenAlpha> tweenAlpha{this, "tweenAlpha"};

  void Init(const ItemInboxAttachment& reward);
  void PlayAlphaTween() { tweenAlpha->PlayForward(); }
  void PlayStarBurst();

 private:
  Part<ParticleSystem> starBurst{this, "starBurst", Optional};
};
