#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/motion/PlayTween.h"
#include "progression/goals/GoalsConfig.h"
#include "progression/rewards/RewardEntry.h"

Color MembershipColor(JexMembershipStatus membership);  // for the ring around an unclaimed reward

// A milestone's reward for one membership.
class RewardColumn final : public RewardEntry {
 public:
  Part<GameObject> rewardLock{this, "rewardLock"};
  Part<GameObject> rewardCompleteOverlay{this, "rewardCompleteOverlay"};
  Part<GameObject> labelParent{this, "labelParent"};
  Part<Widget> ringSprite{this, "ringSprite"};

  void SetPrizeInfo(const ItemInboxAttachment& reward);

 private:
  Part<Label> modifierLabel{this, "modifierLabel"};
  Part<Label> descriptionLabel{this, "rewardDescriptionLabel"};
};

// The rewards of one milestone, in a column for each membership: free, Plus, Premier.
class RewardsProgressEntry final : public TemplateParts {
 public:
  void Init(const GoalsConfig::Milestone& milestone, int currentStars);
  void Init(const GoalsConfig::ClubMilestone& milestone, int currentStars);
  void Init(const GoalsConfig::ClaimedClubMilestone& claimed) { Init(claimed.reward); }
  void Init(const ItemInboxAttachment& reward);

  void StarsUpdate(int stars);  // highlights a reached milestone
  void ShowLabels();

 private:
  PartList<RewardColumn> columns{this, "columns"};
  Part<PlayTween> completeTween{this, "completeTween"};
  int nextRequiredStars = 0;
};
