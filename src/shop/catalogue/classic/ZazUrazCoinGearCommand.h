#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "shop/catalogue/classic/ClassicStore.h"

class ClickListener;
class ZazUrazSelectCommand;
class ZazUrazTypePanel;

// Shows what is rented for coins, each item with its upgrades, and opens the one that the player chooses.
class ZazUrazCoinGearCommand final : public TypedBaseCommand<ZazUrazCoinGearCommand> {
 public:
  bool jumpToSelectionView = false;  // begins with the selected item
  Event<void(bool isEquipping)> EquipPurchasedItem;

 private:
  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  void SetLockInputInternal(bool isLocked) override;
  RoutineOf<bool> LoadCoinGear();
  Routine OpenSelection();

  Ref<ZazUrazTypePanel> zazUrazTypePanel;
  Ref<ZazUrazSelectCommand> zazUrazSelectCommand;
  Ref<ClickListener> clicks;
};
