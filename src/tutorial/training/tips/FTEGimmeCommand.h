#pragma once
#include "core/commands/TypedBaseCommand.h"

class GimmePanel;

// Points at the first gimme that is offered.
class FTEGimmeCommand final : public TypedBaseCommand<FTEGimmeCommand> {
 public:
  static Ref<FTEGimmeCommand> Create(BaseCommand* parent, GimmePanel* offer);
  void EndFte();  // the player took the gimme; the hint isn't shown again

 private:
  void OnRun() override { StartRoutine(PointAtOffer()); }
  Routine PointAtOffer();

  Weak<GimmePanel> gimmePanel;
  Ref<::Run> keysOff;
};
