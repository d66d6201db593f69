#pragma once
#include "engine/object/Event.h"
#include "engine/ui/templates/TemplateParts.h"

// Raises an event after some seconds of game time, unless the timer is stopped. The owner runs the routine:
//   StartRoutine(timer->StartTimer(30));
// Nothing in the game uses it yet.
class TaskTimer final : public Object {
 public:
  Event<void()> onTimeOut;

  Routine StartTimer(float seconds);
  void StopTimer() { timerRunning = false; }

 private:
  bool timerRunning = false;
};

// Destroys its object after a few seconds. Nothing in the game uses it yet.
class OnScreenTimer final : public TemplateParts {
 private:
  void Started() override { StartRoutine(Wait()); }
  Routine Wait();

  Value<float> secondsOnScreen{this, "secondsOnScreen", 4};
  Value<bool> destroyAfterDuration{this, "destroyAfterDuration", true};
};

// Destroys its object when all its particles are gone. Nothing in the game uses it yet.
class ParticleSystemTimer final : public Component {
 private:
  void Started() override { StartRoutine(Wait()); }
  Routine Wait();
};
