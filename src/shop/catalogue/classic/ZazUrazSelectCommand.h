#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "shop/catalogue/classic/ClassicStore.h"

class PopupList;
class ZazUrazDetailsCommand;
class ZazUrazNavPanel;

// The items of a department, as a grid or one in detail, with the bar that switches between the two and sorts.
class ZazUrazSelectCommand final : public TypedBaseCommand<ZazUrazSelectCommand> {
 public:
  bool hasGrid = true;  // without one, every way to the grid ends the selection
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

  // As they were at the start
  ClassicStore::Department currentDepartment = ClassicStore::Department::None;
  ItemCategory currentCategory = ItemCategory::None;
  std::optional<Brand> currentBrand;
  std::shared_ptr<Item> currentItem;

  bool itemListHasChanged = false;  // since it was suspended
  Ref<BaseCommand> activeCommand;
  Ref<::Run> lockBelow;
  Ref<ZazUrazDetailsCommand> zazUrazDetailsCommand;  // while that is the active one
  Ref<ZazUrazNavPanel> zazUrazNavPanel;
};
