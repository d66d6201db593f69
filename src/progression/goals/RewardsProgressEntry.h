#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/motion/PlayTween.h"
#include "progression/goals/GoalsConfig.h"
#include "progression/rewards/RewardEntry.h"

// What a milestone gives with one membership.
class RewardColumn final : public RewardEntry {
 public:
  Part<GameObject> rewardLock{this, "rewardLock", Optional};
  Part<GameObject> rewardCompleteOverlay{this, "rewardCompleteOverlay"};
  Part<GameObject> labelParent{this, "labelParent"};

  void SetPrizeInfo(const ItemInboxAttachment& reward);
  void ShowRingComplete(bool isComplete);

 private:
  void Created() override { ringColor = ringSprite->Color(); }

  Part<Sprite> ringSprite{this, "ringSprite"};
  Part<Label> modifierLabel{this, "modifierLabel"};
  Part<Label> descriptionLabel{this, "descriptionLabel"};
  Color ringColor;  // of its membership
};

// The rewards of one milestone, in a column for each membership: free, Plus, Premier.
class RewardsProgressEntry final : public TemplateParts {
 public:
  void Init(const GoalsConfig::Milestone& milestone, int currentStars);
  void Init(const GoalsConfig::ClubMilestone& milestone, int currentStars);
  void Init(const GoalsConfig::ClaimedClubMilestone& claimed) { Init(claimed.reward); }
  void Init(const ItemInboxAttachment& reward);

  void StarsUpdate(int stars);  // a milestone that is reached lights up
  void ShowLabels();

 private:
  PartList<RewardColumn> columns{this, "columns"};
  Part<PlayTween> completeTween{this, "completeTween"};
  int nextRequiredStars = 0;
};
