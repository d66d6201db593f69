#pragma once
#include "shop/promotions/bonus/BonusSectionCommand.h"

class ScratcherEntry;

// The section with the scratch card. One press uncovers all of it, and the server decides what it holds.
class ScratcherCommand final : public BonusSectionCommand<ScratcherCommand> {
 private:
  Routine RunInternal() override;
  void ShowCount();
  Routine Scratch();
  Routine ShowPrize(int coins);

  Ref<ScratcherEntry> scratcherEntry;
  bool isScratching = false;
};
