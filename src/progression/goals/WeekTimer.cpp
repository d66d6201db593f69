/*
 * Splits the time to the week's end into whole days, shown as text, and a countdown of the rest
 * that renews both when it runs out.
 */
#include "progression/goals/WeekTimer.h"

#include "core/strings/StringTable.h"
#include "engine/ui/Label.h"
#include "ui/widgets/TimerLabel.h"

void ShowTimeLeftInWeek(std::int64_t utcWeekEnd, Label& days, TimerLabel& clock) {
  const DateTime end = DateTime::FromUnixMilliseconds(utcWeekEnd);
  const int whole = std::max((end - DateTime::UtcNow()).Days(), 0);
  days.SetText(StringTable::GetFormattedString("Goals.Timer.WeeklyRewards", ToText(whole)));
  clock.onTimerComplete.RemoveAll(&clock);
  if (whole > 0) {
    clock.onTimerComplete.Add(&clock, [=, &days, &clock] { ShowTimeLeftInWeek(utcWeekEnd, days, clock); });
  }
  // With 2 days and 5 hours left, the clock runs for 5 hours; then the text drops to 1 and the
  // clock starts on about 24 hours.
  clock.InitAndStartTimer(end - TimeSpan::FromDays(whole));
}
