/*
 * Runs the countdowns of a multiplayer scorecard, advanced by `Step`. The first one resumes the
 * game; once it is complete and the session is over, a second one closes the card. Both announce
 * their end through `onTimerComplete`.
 */
#include "play/hud/scorecard/ScorecardTimers.h"

#include <algorithm>

#include "core/strings/StringTable.h"
#include "core/text/DateTimeHelper.h"
#include "core/text/SteadyTime.h"
#include "engine/data/Format.h"
#include "play/hud/ScreensInFront.h"
#include "state/game/GameLogic.h"
#include "state/session/SessionLogic.h"

void ScorecardTimers::Begin() {
  gameObject->SetActive(false);
  if (SessionLogic::IsSessionComplete()) gameSessionCompleteTimeStart = SteadyNow();
}

void ScorecardTimers::ActivateTimer(TimerType type, std::optional<double> seconds) {
  // Stored as a point in time, so the countdown doesn't depend on how often `Step` runs.
  scoreCardTimeout = SteadyNow() + TimeSpan::FromSeconds(seconds.value_or(ScreensInFront::SecondsForPage()));
  const char* whose =
      GameLogic::IsLocalPlayerActive() ? "multiplayer.autoresume.your" : "multiplayer.autoresume.opponent";
  timerHeaderLabel->SetText(StringTable::GetString(whose) + StringTable::GetString("multiplayer.autoresume"));
  gameObject->SetActive(true);
  gameCompleteTimerSection->SetActive(type == TimerType::EndOfGame);
  gameResumeTimerSection->SetActive(type == TimerType::ResumeGame);
}

// Ends the countdown without raising `onTimerComplete`.
void ScorecardTimers::EndTimer() {
  gameObject->SetActive(false);
  timerComplete = true;
}

void ScorecardTimers::Step() {
  if (!GameLogic::IsMultiplayer()) return;
  if (!timerComplete) {
    UpdateResumeTimer();
  } else if (SessionLogic::IsSessionComplete()) {
    UpdateClosingTimer();
  }
}

void ScorecardTimers::UpdateResumeTimer() {
  const TimeSpan left = std::max(scoreCardTimeout - SteadyNow(), TimeSpan());
  timerLabel->SetText(DateTimeHelper::MinutesAndSeconds(left));
  // Only whole seconds count: with 0.9 seconds left, both parts are 0 and the time is up.
  if (left.Minutes() > 0 || left.Seconds() > 0) return;
  // Set before the event, so listeners find the timer complete and `Step` doesn't come here again.
  timerComplete = true;
  onTimerComplete.Raise();
}

void ScorecardTimers::UpdateClosingTimer() {
  static constexpr TimeSpan gameSessionCompleteTimeOut(0, 5, 0);
  if (!gameObject->IsActive()) {
    ActivateTimer(TimerType::EndOfGame);
    // The five minutes start when the countdown appears, not at `Begin`.
    gameSessionCompleteTimeStart = SteadyNow();
  }
  const TimeSpan left = std::max(gameSessionCompleteTimeStart + gameSessionCompleteTimeOut - SteadyNow(), TimeSpan());
  gameCompleteTimerLabel->SetText(Format("{0:D2}:{1:D2}", {left.Minutes(), left.Seconds()}));
  if (left > TimeSpan()) return;
  onTimerComplete.Raise();
  EndTimer();
}
