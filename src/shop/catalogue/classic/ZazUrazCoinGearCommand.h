#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "shop/catalogue/classic/ClassicStore.h"

class ClickListener;
class ZazUrazSelectCommand;
class ZazUrazTypePanel;

// Lists the items that can be rented for coins, with their upgrades, and opens the one that the player selects.
class ZazUrazCoinGearCommand final : public TypedBaseCommand<ZazUrazCoinGearCommand> {
 public:
  bool jumpToSelectionView = false;  // opens the selected item at once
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
