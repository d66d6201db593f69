#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "shop/catalogue/classic/ClassicStore.h"

class PopupList;
class ZazUrazDetailsCommand;
class ZazUrazNavPanel;

// Shows the items of a department as a grid, or one item in detail, with a bar to sort and to switch the view.
class ZazUrazSelectCommand final : public TypedBaseCommand<ZazUrazSelectCommand> {
 public:
  bool hasGrid = true;  // false: switching to the grid ends the command
  Event<void(bool isEquipping)> EquipPurchasedItem;

  bool CameFromBrands() const { return currentDepartment == ClassicStore::Department::Brands; }
  bool IsPurchaseFlowOpen() const;

 private:
  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  void SetLockInputInternal(bool isLocked) override { LockWhile(isLocked, lockBelow, {activeCommand}); }

  void GoBack();
  void SwitchView();
  void End();
  void OnSortChange(PopupList* menu);
  void OpenGrid();
  void OpenDetails();
  void Open(Ref<BaseCommand> view, ZazUrazLogic::ViewType viewType);
  Routine Refresh();
  void ShowAgain();

  // State at the start, restored on resume
  ClassicStore::Department currentDepartment = ClassicStore::Department::None;
  ItemCategory currentCategory = ItemCategory::None;
  std::optional<Brand> currentBrand;
  std::shared_ptr<Item> currentItem;

  bool itemListHasChanged = false;  // since the command was suspended
  Ref<BaseCommand> activeCommand;
  Ref<::Run> lockBelow;
  Ref<ZazUrazDetailsCommand> zazUrazDetailsCommand;  // null unless it is the active command
  Ref<ZazUrazNavPanel> zazUrazNavPanel;
};
