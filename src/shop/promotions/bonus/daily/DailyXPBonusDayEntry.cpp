/*
 * Draws one day of a streak and animates its bar. Show ends in SetState, which also sets the bar
 * to full or empty, so GrowBar has to be started after it.
 */
#include "shop/promotions/bonus/daily/DailyXPBonusDayEntry.h"

#include <algorithm>

#include "core/strings/ZuzuStrings.h"
#include "engine/object/Waits.h"

std::string DailyXPBonusDayEntry::EarnText(int xp) {
  return ZuzuStrings::EARN() + ToText(xp, "N0") + ZuzuStrings::BONUSXP();
}

std::vector<XpConfig::Day> DailyXPBonusDayEntry::DaysAround(int dayNr, int count) {
  // Puts the given day in the middle where possible: day 10 with 7 entries starts at 7, while day
  // 2 would start at -1 and is raised to 1.
  return XpConfig::Instance().GetConsecutiveDayBonusRange(std::max(dayNr - count / 2, 1), count);
}

void DailyXPBonusDayEntry::Show(const XpConfig::Day& day, State state) {
  dayNumberLabel->SetText(std::to_string(day.dayNr));
  mileStone->SetActive(XpConfig::Instance().IsMilestone(day.dayNr));
  xpLabel->SetText(day.dayNr == 1 ? "--" : StringTable::GetFormattedString("XP", ToText(day.StreakXP(), "N0")));
  SetState(state);
}

void DailyXPBonusDayEntry::SetState(State state) {
  for (const auto& object : whenComplete) object->SetActive(state == State::Complete);
  for (const auto& object : whenInProgress) object->SetActive(state == State::InProgress);
  for (const auto& object : whenInactive) object->SetActive(state == State::Inactive);
  xpProgressBar->SetValue(state == State::Complete ? 1 : 0);
}

Routine DailyXPBonusDayEntry::GrowBar(double perSecond) {
  for (double share = 0; share < 1; share += perSecond * Clock::DeltaTime()) {
    xpProgressBar->SetValue(float(share));
    co_await NextFrame();
  }
  // The loop ends without drawing a share of 1 or more, so the full bar is set here.
  xpProgressBar->SetValue(1);
}
