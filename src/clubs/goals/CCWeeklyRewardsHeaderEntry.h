#pragma once
#include "events/coins/WeeklyRewardsHeaderEntry.h"

// The player's stars of the club's week: between the last reward that they brought, and the next one.
class CCWeeklyRewardsHeaderEntry final : public WeeklyRewardsHeaderEntry {
 public:
  void Init(bool forGoalsScreen) override;

 private:
  void ShowStars() override;

  Part<GameObject> nextRankParent{this, "nextRankParent"};
  Part<GameObject> nextWeekLabel{this, "nextWeekLabel"};  // all rewards are won
};
