#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/text/SteadyTime.h"

class HoleInfoPanel;

// Presents the hole: before its first shot, or when the player asks for it. With others it closes by itself.
class HoleInfoCommand final : public TypedBaseCommand<HoleInfoCommand> {
 public:
  static Ref<HoleInfoCommand> Create(BaseCommand* parent, double secondsToAnswer);  // while other players wait

  bool activatedFromMenu = false;

 private:
  Routine RunInternal() override;
  Routine StartResumeTimer();
  void Update() override;

  double secondsToAnswer = 0;
  Ref<HoleInfoPanel> holeInfoPanel;
  SteadyTime resumeTimeout;
};
