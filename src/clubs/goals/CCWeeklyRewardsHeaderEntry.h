#pragma once
#include "events/coins/WeeklyRewardsHeaderEntry.h"

// The player's stars in the club's week, as progress from the last reward to the next.
class CCWeeklyRewardsHeaderEntry final : public WeeklyRewardsHeaderEntry {
 public:
  void Init(bool forGoalsScreen) override;

 private:
  void ShowStars() override;

  Part<GameObject> nextRankParent{this, "nextRankParent"};
  Part<GameObject> nextWeekLabel{this, "nextWeekLabel"};  // shown when all rewards are won
};
