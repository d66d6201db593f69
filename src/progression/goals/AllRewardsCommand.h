#pragma once
#include "core/commands/TypedBaseCommand.h"

class BonusMenuPanel;

// Shows every milestone of the week, and leads to the memberships that bring more for each.
class AllRewardsCommand final : public TypedBaseCommand<AllRewardsCommand> {
 public:
  static Ref<AllRewardsCommand> Create(BaseCommand* parent, BonusMenuPanel* bonusMenuPanel);

 private:
  Routine RunInternal() override;

  Weak<BonusMenuPanel> bonusMenuPanel;
};
