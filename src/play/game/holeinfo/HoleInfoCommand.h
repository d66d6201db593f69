#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/text/SteadyTime.h"

class HoleInfoPanel;

// Shows information about the hole, before its first shot or on request. In multiplayer games it closes after a
// timeout.
class HoleInfoCommand final : public TypedBaseCommand<HoleInfoCommand> {
 public:
  static Ref<HoleInfoCommand> Create(BaseCommand* parent, double secondsToAnswer);  // timeout in multiplayer games

  bool activatedFromMenu = false;

 private:
  Routine RunInternal() override;
  Routine StartResumeTimer();
  void Update() override;

  double secondsToAnswer = 0;
  Ref<HoleInfoPanel> holeInfoPanel;
  SteadyTime resumeTimeout;
};
