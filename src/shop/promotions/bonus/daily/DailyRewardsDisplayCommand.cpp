/*
 * Reveals collected rewards in a single modal that is reused for each day. Create copies what the
 * reveal needs, groups the rewards by day and notes whether the calendar's last day has been
 * reached. RunInternal then sets the header, reveals the prizes and waits for the player before it
 * goes on to the next day.
 */
#include "shop/promotions/bonus/daily/DailyRewardsDisplayCommand.h"

#include <algorithm>

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "progression/rewards/GenericBadgedModalPanel.h"
#include "ui/ClickListener.h"
#include "ui/NoClickPanel.h"

Ref<DailyRewardsDisplayCommand> DailyRewardsDisplayCommand::Create(BaseCommand* parent,
                                                                   const std::vector<LoginCalendarPeriod>& periods,
                                                                   GameObject* multipleRewardsEntry,
                                                                   const std::vector<PeriodRewards>& rewards,
                                                                   const BalanceMark& balance) {
  const auto command = TypedBaseCommand::Create(parent);
  command->periods = periods;
  command->multipleRewardsEntry = Ref<GameObject>(multipleRewardsEntry);
  // The multimap sorts by day, so periods 3, 1, 2 are revealed as 1, 2, 3. Two entries for the
  // same day are both kept.
  for (const PeriodRewards& day : rewards) command->rewardsByDay.emplace(day.calendarPeriod, day.rewards);
  command->balance = balance;
  // The check for an empty calendar must come first, because back() needs at least one element.
  command->lastDayClaimable =
      !periods.empty() && (periods.back().isUnlocked || periods.back().start < DateTime::UtcNow());
  return command;
}

// Gives one name per line of the day's text, or no names if the calendar lacks that day.
std::vector<std::string> DailyRewardsDisplayCommand::RewardNamesOf(int day) const {
  const auto period = std::ranges::find(periods, day, &LoginCalendarPeriod::day);
  return period == periods.end() ? std::vector<std::string>() : Split(period->displayText, "\n");
}

Routine DailyRewardsDisplayCommand::RunInternal() {
  if (rewardsByDay.empty()) co_return;
  Own(CreateNoClickPanel());
  const auto modal = Own(CreateGenericBadgedModalPanel());
  const auto clicks = modal->CreateClickListener();
  std::size_t daysLeft = rewardsByDay.size();
  for (const auto& [day, rewards] : rewardsByDay) {
    const bool isLast = --daysLeft == 0;
    const std::string header = Format(StringTable::GetExpandedString("FTE2023.ModelHeader.DynamicDailyRewards"), {day});
    modal->Init(StringTable::Expand(header), "", modal->starBadge);
    // The flag is true only for the last day revealed, and only if the calendar's final day hasn't
    // been reached. When days 2 and 3 of 7 are collected early on, day 2 passes false and day 3
    // true.
    co_await modal->RevealPrizes(multipleRewardsEntry, rewards, RewardNamesOf(day), isLast && !lastDayClaimable,
                                 balance);
    co_await clicks->NextOrBack();
    if (!isLast) modal->ClearPrizes();
  }
}
