/*
 * Counts down the configured dialog timeout after an optional delay, then raises the click event
 * of the target button, if there is one, and after it `onTimeOut`. The label is refreshed each
 * frame from the end time that the routine sets.
 */
#include "ui/widgets/AutoButtonTimer.h"

#include "core/config/MobileConfigRepository.h"
#include "core/text/DateTimeHelper.h"
#include "core/text/SteadyTime.h"
#include "engine/object/Waits.h"
#include "engine/ui/touch/PointerEvents.h"

Routine AutoButtonTimer::Count() {
  if (startDelay > 0) co_await Seconds(startDelay);
  const int seconds = MobileConfigRepository::Vars().multiplayer.dialogTimeout;
  endTime = SteadyNow() + TimeSpan::FromSeconds(seconds);
  co_await Seconds(seconds);
  if (invokeTarget) PointerEvents::Of(invokeTarget->gameObject)->onClick.Raise(invokeTarget->gameObject);
  onTimeOut.Raise();
}

void AutoButtonTimer::Update() {
  const TimeSpan left = endTime - SteadyNow();
  // Past the end the difference is negative, and the label keeps its last text.
  if (timerLabel && left >= TimeSpan()) timerLabel->SetText(DateTimeHelper::MinutesAndSeconds(left));
}
