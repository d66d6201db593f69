#pragma once
#include "core/commands/TypedBaseCommand.h"

class FTEMarbrookPanel;
class FTEPuttReadTheGreenPanel;

// Explains the grid on the green.
class FTEReadGreenCommand final : public TypedBaseCommand<FTEReadGreenCommand> {
 public:
  static Ref<FTEReadGreenCommand> Create(BaseCommand* parent, FTEMarbrookPanel* coach, FTEPuttReadTheGreenPanel* green);

 private:
  Routine RunInternal() override;

  Weak<FTEMarbrookPanel> marbrookPanel;
  Weak<FTEPuttReadTheGreenPanel> greenPanel;  // stays for the next lesson
};
