/*
 * Shows the streak around one day, with a message, a clock and a help view that takes the place of
 * both. Init works out the day, lets ShowDays fill the entries and then picks the message, which
 * stays in `message` so that ShowMessage can restore it when the help closes. OnShow restarts the
 * timer and fills the bar of the latest completed day again.
 */
#include "shop/promotions/bonus/daily/ConsecutiveDayBonusPanel.h"

#include "core/strings/StringTable.h"
#include "shop/promotions/bonus/BonusLogic.h"
#include "state/player/PlayerLogic.h"

PANEL(CreateConsecutiveDayBonusPanel, ConsecutiveDayBonusPanel, "ConsecutiveDayBonusPanel", BaseWidth)

void ConsecutiveDayBonusPanel::Init(DisplayType type) {
  const bool isToday = type == DisplayType::Today;
  // The stored count leaves out today's round while that is still to be played: a count of 4 gives
  // 5 for Today, so days up to 4 are complete and day 5 is in progress. For Tomorrow the same
  // count stays 4, and day 5 is inactive.
  daysPlayed = PlayerLogic::CurrentPlayer()->consecutiveDaysPlayedCount + (isToday ? 1 : 0);
  ShowDays(isToday);
  nextPlayLabel->SetText(StringTable::GetString(isToday ? "ConsecutiveDayBonusPanel.playround"
                                                        : "ConsecutiveDayBonusPanel.playroundtomorrow"));
  if (isToday) {
    message = daysPlayed == 1 ? firstDayMessage : todayMessage;
  } else if (daysPlayed > 1) {
    message = congratulations->gameObject;
    congratulations->OnceFinished(this, [this] { EndCongratulations(); });
    congratulations->PlayForward();
  } else {
    message = tomorrowMessage;
  }
  ShowMessage();
  OnShow();
}

void ConsecutiveDayBonusPanel::ShowDays(bool isToday) {
  using State = DailyXPBonusDayEntry::State;
  const auto days = DailyXPBonusDayEntry::DaysAround(daysPlayed, int(dayEntries.size()));
  for (std::size_t i = 0; i < days.size(); ++i) {
    const XpConfig::Day& day = days[i];
    const std::string earnText = DailyXPBonusDayEntry::EarnText(day.dayNr == 1 ? 0 : day.StreakXP());
    if (isToday && day.dayNr == daysPlayed) {
      dayEntries[i]->Show(day, State::InProgress);
      todayEarnLabel->SetText(earnText);
    } else if (day.dayNr > daysPlayed) {
      dayEntries[i]->Show(day, State::Inactive);
      if (day.dayNr == daysPlayed + 1) tomorrowEarnLabel->SetText(earnText);
    } else {
      dayEntries[i]->Show(day, State::Complete);
      // Overwritten on each pass, so the last completed entry in the list is the one that
      // AnimateLatestDay fills.
      latestCompleteDay = dayEntries[i];
    }
  }
}

void ConsecutiveDayBonusPanel::EndCongratulations() {
  message = tomorrowMessage;
  ShowMessage();
}

void ConsecutiveDayBonusPanel::ShowHelp() {
  helpView->SetActive(!helpView->IsActive());
  ShowMessage();
}

void ConsecutiveDayBonusPanel::ShowMessage() {
  const bool isHelpOn = helpView->IsActive();
  backButton->SetActive(isHelpOn);
  helpButton->SetActive(!isHelpOn);
  clock->SetActive(!isHelpOn);
  const std::initializer_list<GameObject*> all{firstDayMessage, todayMessage, tomorrowMessage,
                                               congratulations->gameObject};
  for (GameObject* one : all) one->SetActive(!isHelpOn && one == message);
}

void ConsecutiveDayBonusPanel::OnShow() {
  timerLabel->InitAndStartTimer(BonusLogic::EndOfToday());
  // Both Init and Enabled lead here, so a running animation is stopped before a second one can
  // move the same bar.
  StopRoutines();
  if (latestCompleteDay) StartRoutine(AnimateLatestDay());
}

Routine ConsecutiveDayBonusPanel::AnimateLatestDay() {
  latestCompleteDay->SetState(DailyXPBonusDayEntry::State::InProgress);
  // Turns frames per bar into bars per second: 60 / 75 = 0.8, which fills the bar in 1.25 seconds.
  co_await latestCompleteDay->GrowBar(60 / animationSpeed);
  latestCompleteDay->SetState(DailyXPBonusDayEntry::State::Complete);
}
