#pragma once
#include "core/commands/TypedBaseCommand.h"

class FTECoverPanel;
class LevelUpPanel;

// Points at the first club that a new level offers for rent, then at the button to continue.
class FTELevelUpRentalCommand final : public TypedBaseCommand<FTELevelUpRentalCommand> {
 public:
  static Ref<FTELevelUpRentalCommand> Create(BaseCommand* parent, LevelUpPanel* levelUpPanel);
  void ShowWait();
  void ShowContinue();
  void EndFte() { Destroy(); }

 private:
  void OnRun() override;

  Weak<LevelUpPanel> levelUpPanel;
  Ref<FTECoverPanel> coverPanel;
};
