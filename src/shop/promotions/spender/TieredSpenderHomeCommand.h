#pragma once
#include "shop/promotions/spender/TieredSpenderBaseCommand.h"

// The screen of the event that rewards spending: every tier with its prizes, and the way to redeem them.
class TieredSpenderHomeCommand final : public TieredSpenderBaseCommand {
 public:
  static Ref<TieredSpenderHomeCommand> Create(BaseCommand* parent);

 private:
  Ref<TieredSpenderPanel> CreatePanel() override;
  void CheckForFte() override;
  void OnAfterDependency() override;
  Routine ProcessClick(Ref<GameObject> clicked) override;
  Routine Redeem();
};
