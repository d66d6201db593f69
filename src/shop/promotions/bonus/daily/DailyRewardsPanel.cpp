/*
 * Lays out the calendar, with the last period in its own entry and the others in rows. Entries are
 * created on first need and reused by later calls. DisplayDays has to run before
 * CreateClickListener, which attaches only to the days that exist by then.
 */
#include "shop/promotions/bonus/daily/DailyRewardsPanel.h"

#include <algorithm>

#include "engine/ui/templates/Template.h"
#include "ui/ClickListener.h"

void DailyRewardsPanel::ClearDays() {
  for (const auto& day : days) day->gameObject->SetActive(false);
  day7RewardEntry->gameObject->SetActive(false);
}

void DailyRewardsPanel::DisplayDays(const std::vector<LoginCalendarPeriod>& periods) {
  constexpr std::size_t daysInARow = 3;
  if (periods.empty()) return;
  for (std::size_t i = 0; i + 1 < periods.size(); ++i) {
    if (i == days.size()) {
      // With 7 periods, `i` runs from 0 to 5, and new rows start at 0 and 3. The newest row is the
      // grid's last child, where the entry goes.
      if (i % daysInARow == 0) Instantiate(rowPrefab, grid);
      days.push_back(Instantiate(dailyRewardsEntry, grid->Children().back()));
    }
    days[i]->Init(periods[i]);
  }
  day7RewardEntry->Init(periods.back());
}

bool DailyRewardsPanel::AllLoaded() const {
  return std::ranges::all_of(ShownDays(), &DailyRewardsEntry::IsImageLoaded);
}

Ref<ClickListener> DailyRewardsPanel::CreateClickListener() const {
  const auto listener = New<ClickListener>();
  for (const DailyRewardsEntry* day : ShownDays()) listener->Attach(static_cast<Button*>(day->button));
  return listener;
}

DailyRewardsEntry* DailyRewardsPanel::FindDay1() const {
  return days.empty() ? nullptr : static_cast<DailyRewardsEntry*>(days.front());
}
