/*
 * Routines that wait for some time and then raise an event or destroy their object.
 */
#include "ui/widgets/Timers.h"

#include "engine/draw/ParticleSystem.h"
#include "engine/object/Waits.h"

Routine TaskTimer::StartTimer(float seconds) {
  timerRunning = true;
  const double end = Clock::Time() + seconds;
  while (Clock::Time() < end && timerRunning) co_await NextFrame();
  // The flag is still set only if the time ran out; after `StopTimer` no event is raised.
  if (std::exchange(timerRunning, false)) onTimeOut.Raise();
}

Routine OnScreenTimer::Wait() {
  co_await Seconds(secondsOnScreen);
  if (destroyAfterDuration) gameObject->Destroy();
}

Routine ParticleSystemTimer::Wait() {
  double longest = 0;
  for (const ParticleSystem* system : gameObject->FindAllInChildren<ParticleSystem>()) {
    // A particle emitted at the very end still lives its full time: 2 seconds of emission and a
    // lifetime of 3 need 5.
    longest = std::max(longest, system->duration + system->lifetime.max);
  }
  co_await Seconds(longest);
  gameObject->Destroy();
}
