#pragma once
#include "core/commands/TypedBaseCommand.h"

class BonusMenuPanel;

// Shows every milestone of the week, with a button for the memberships that bring more rewards.
class AllRewardsCommand final : public TypedBaseCommand<AllRewardsCommand> {
 public:
  static Ref<AllRewardsCommand> Create(BaseCommand* parent, BonusMenuPanel* bonusMenuPanel);

 private:
  Routine RunInternal() override;

  Weak<BonusMenuPanel> bonusMenuPanel;
};
