#pragma once
#include "core/terms/JexMembershipStatus.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/ui/Label.h"
#include "progression/rewards/RewardEntry.h"

// The reward of a reached milestone for one membership.
class GoalRewardsEarnedEntry final : public RewardEntry {
 public:
  struct Standing {
    bool locked = false;   // the player lacks the membership
    bool awarded = false;  // the player already has the reward
  };

  void Init(JexMembershipStatus membership, const ItemInboxAttachment& reward, Standing shownAs);
  void PlayStarBurst();  // only for what the player gets now

 private:
  Part<Label> prizeModifier{this, "prizeModifier"};
  Part<Label> prizeDescription{this, "prizeDescription"};
  Part<GameObject> checkmarkParent{this, "checkmarkParent"};
  Part<GameObject> lockParent{this, "lockParent"};
  Part<Widget> ringSprite{this, "ringSprite"};
  Part<GameObject> completedOverlay{this, "completedOverlay"};
  Part<GameObject> effectsParent{this, "effectsParent"};
  Part<ParticleSystem> starBurst{this, "starBurst"};
  Standing standing;
};
