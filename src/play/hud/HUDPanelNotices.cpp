/*
 * Runs the parts of the HUD that come and go: a short message, tween groups played on the notices
 * object, and two countdowns that write to the same label. Starting a countdown shows its objects
 * and leaves a mark in the panel's state, either a flag or an end date. Update reads those marks
 * and decides which countdown draws.
 */
#include <algorithm>

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "play/hud/HUDPanel.h"
#include "social/Message.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"
#include "ui/tweens/PlayTweenHelper.h"

// What comes and goes in the HUD: messages, and the white banner with its countdowns.

void HUDPanel::PlayNotice(int group, bool fromItsStart) {
  PlayTweenHelper::PlayTweenGroup(notices, group, fromItsStart);
}

void HUDPanel::Message(const std::string& text) {
  message->SetText(text);
  messageTween->PlayForward();
  messageTween->ResetToBeginning();
}

// The first two checks keep the banner whatever else is on screen. Past them, it may hide only if
// the flag, the venue's timer and the shot timer are all inactive.
bool HUDPanel::ShouldHideWhiteBanner() const {
  if (GameLogic::IsPlayedWithOthers() || GameLogic::IsInSetOfTheWeekGame()) return false;
  const PlayerGameSession& session = GameLogic::ActiveSession();
  if (session.usedCountryClubPass || session.usedSuperPass) return false;
  return !jexNationFlag->IsActive() && !venue->ShowsTimer() && !shotTimerParent->IsActive();
}

// ---- Countdowns

void HUDPanel::BeginShotTimer() {
  shotTimerParent->SetActive(true);
  PlayTweenHelper::PlayTweenGroup(notices, HUDTweens::hideBanner, PlayTween::Direction::Reverse, false);
  isShotClockRunning = true;
}

void HUDPanel::BeginCCEventTimer() {
  ccEventTimerParent->SetActive(true);
  shotTimerParent->SetActive(true);
  PlayTweenHelper::PlayTweenGroup(notices, HUDTweens::hideBanner, PlayTween::Direction::Reverse, false);
  PlayNotice(HUDTweens::eventCountdownIn, false);
  ccEventEndDate = GameLogic::Game().ccBattleEventEndDate;
}

void HUDPanel::Update() {
  // The event's date takes precedence, since both countdowns write shotTimerSeconds.
  if (ccEventEndDate) return UpdateEventCountdown();
  if (!isShotClockRunning) return;
  if (const auto& expiration = GameLogic::Game().activeShotTimeoutExpirationUtc) {
    // Clamped at zero, so a clock that ran out 3 seconds ago shows zero and not a negative number.
    const double seconds = std::max((*expiration - DateTime::UtcNow()).TotalSeconds(), 0.0);
    shotTimerSeconds->SetText(":" + ToText(seconds, "00"));
  }
}

void HUDPanel::UpdateEventCountdown() {
  const TimeSpan left = *ccEventEndDate - DateTime::UtcNow();
  if (left > TimeSpan()) {
    shotTimerSeconds->SetText(StringTable::GetFormattedString(
        "timer", ToText(left.Hours()), ToText(left.Minutes(), "D2"), ToText(left.Seconds(), "D2")));
    return;
  }
  // Without the date, Update no longer comes here, so the switch to the "over" display happens
  // once.
  ccEventEndDate.reset();
  ccEventOverParent->SetActive(true);
  ccEventTimerParent->SetActive(false);
  shotTimerParent->SetActive(false);
}
