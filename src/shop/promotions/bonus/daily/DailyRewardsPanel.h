#pragma once
#include "shop/promotions/bonus/daily/DailyRewardsEntry.h"

class ClickListener;

// The days of the calendar. The last one has a larger place of its own.
class DailyRewardsPanel final : public TemplateParts {
 public:
  Part<GameObject> multipleRewardsEntry{this, "multipleRewardsEntry"};  // the template for the reveal

  void ClearDays();
  void DisplayDays(const std::vector<LoginCalendarPeriod>& periods);
  bool AllLoaded() const;  // true once the visible days have their pictures
  Ref<ClickListener> CreateClickListener() const;
  DailyRewardsEntry* FindDay1() const;

 private:
  std::vector<DailyRewardsEntry*> ShownDays() const { return gameObject->FindAllInChildren<DailyRewardsEntry>(); }

  Part<DailyRewardsEntry> dailyRewardsEntry{this, "dailyRewardsEntry"};
  Part<DailyRewardsEntry> day7RewardEntry{this, "day7RewardEntry"};
  Part<GameObject> grid{this, "dayGrid"}, rowPrefab{this, "dayRowPrefab"};

  std::vector<Ref<DailyRewardsEntry>> days;
};
