#pragma once
#include "core/text/SteadyTime.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"

// Presses its button after a countdown if the player hasn't, so that a dialog doesn't hold up the other players.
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
