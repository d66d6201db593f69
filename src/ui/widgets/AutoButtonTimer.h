#pragma once
#include "core/text/SteadyTime.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"

// Counts down, and presses its button by itself when nobody else has: for dialogs that hold up a game with others.
// Nothing in the game uses it yet.
class AutoButtonTimer final : public TemplateParts {
 public:
  Event<void()> onTimeOut;
  Part<Button> invokeTarget{this, "invokeTarget", Optional};

 private:
  void Started() override { StartRoutine(Count()); }
  void Update() override;
  Routine Count();

  Part<Label> timerLabel{this, "timerLabel", Optional};
  Value<float> startDelay{this, "startDelay", 0};
  SteadyTime endTime;
};
