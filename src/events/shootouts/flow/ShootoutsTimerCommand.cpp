/*
 * Looks at the schedule once per frame until Kill is called, and hands the handler the events
 * since the last look. The hourly call may come with an empty list.
 */
#include "events/shootouts/flow/ShootoutsTimerCommand.h"

Routine ShootoutsTimerCommand::RunShootoutsCommand() {
  const auto& model = *GetShootoutsModel();
  // The first look reaches back to the model's time, so events that fell due before this command
  // started are still reported.
  timeStamp = model.activeShootoutData ? model.GetActiveShootoutDataTime() : model.referenceTime;
  periodicTimeStamp = SteadyNow() + TimeSpan::FromSeconds(periodicIntervalSeconds);
  while (!kill) {
    if (GetShootoutsModel()->activeShootoutData) Step();
    co_await NextFrame();
  }
  result = ShootoutsCommandResult::Success();
}
void ShootoutsTimerCommand::Step() {
  const auto& model = *GetShootoutsModel();
  if (model.activeShootoutDataVersion != activeShootoutDataVersion) {
    shootoutsTimerPool = model.activeShootoutsTimerPool;
    activeShootoutDataVersion = model.activeShootoutDataVersion;
  }
  const DateTime now = DateTime::UtcNow();
  const auto due = shootoutsTimerPool->GetTimerEvents(timeStamp, now);
  const bool isTick = periodicTimeStamp < SteadyNow();
  if (isTick) periodicTimeStamp = SteadyNow() + TimeSpan::FromSeconds(periodicIntervalSeconds);
  // The next look starts exactly where this one ended, so there is no gap between them.
  timeStamp = now;
  if (!due.empty() || isTick) onTimerEvent(due);
}
