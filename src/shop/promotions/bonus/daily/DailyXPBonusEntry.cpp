/*
 * Fills the XP tab with the message, the days and the XP of the next bonus, and lets the bar of
 * the day before that bonus grow. Init also starts BeginDay, which waits for the server's date to
 * change and calls Init again, so the tab stays current while it is open.
 */
#include "shop/promotions/bonus/daily/DailyXPBonusEntry.h"

#include "engine/object/Waits.h"
#include "shop/promotions/bonus/BonusLogic.h"
#include "state/player/PlayerRules.h"

void DailyXPBonusEntry::Init() {
  using State = DailyXPBonusDayEntry::State;
  const bool isToday = BonusLogic::GetDailyXPBonusDisplayMode() == DailyXPBonusDisplayMode::Today;
  const int daysPlayed = BonusLogic::ConsecutiveDaysPlayed();
  // With 4 days played and today's round still due, day 5 is in progress and day 4 gets the
  // growing bar.
  const int nextDay = isToday ? daysPlayed + 1 : daysPlayed;  // the day of the next bonus

  tomorrowParent->SetActive(!isToday);
  firstDayMessageParent->SetActive(isToday && daysPlayed == 0);
  todayParent->SetActive(isToday && daysPlayed != 0);

  // Ends the previous date watch and bar animations, so that repeated calls don't pile them up.
  StopRoutines();
  StartRoutine(BeginDay());
  const auto days = DailyXPBonusDayEntry::DaysAround(daysPlayed, int(dayEntries.size()));
  for (std::size_t i = 0; i < days.size(); ++i) {
    const XpConfig::Day& day = days[i];
    const bool isInProgress = isToday && day.dayNr == nextDay;
    dayEntries[i]->Show(day, day.dayNr < nextDay ? State::Complete
                             : isInProgress      ? State::InProgress
                                                 : State::Inactive);
    if (day.dayNr == nextDay - 1) StartRoutine(dayEntries[i]->GrowBar(animationSpeed));
    if (day.dayNr == nextDay) {
      (isToday ? todayEarnLabel : tomorrowEarnLabel)->SetText(DailyXPBonusDayEntry::EarnText(day.StreakXP()));
    }
  }
}

Routine DailyXPBonusEntry::BeginDay() {
  co_await Until([today = PlayerLogic::ServerNow().Date()] { return PlayerLogic::ServerNow().Date() != today; });
  Init();
}
