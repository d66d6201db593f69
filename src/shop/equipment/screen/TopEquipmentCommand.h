#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "menu/header/NavHandle.h"
#include "shop/equipment/EquipmentInventory.h"
#include "shop/equipment/EquipmentOption.h"

class TopEquipmentInspectorCommand;
class TopEquipmentInventory;
class TopEquipmentInventoryCommand;
class TopEquipmentItemEntry;
class TopEquipmentMenuCommand;
class TopShopDetailCardCommand;
struct Item;

// The screen for choosing the clubs and the ball in the bag. Its three parts (slots, list and inspector) communicate
// only through this command. Changes are saved when the player leaves, and after each purchase.
class TopEquipmentCommand final : public TypedBaseCommand<TopEquipmentCommand> {
 public:
  enum class Result { Back, ZazUraz };
  Result result = Result::Back;

  static Ref<TopEquipmentCommand> CreateWithoutZazUrazLink(
      BaseCommand* parent, EquipmentOption::OptionType startOption = EquipmentOption::OptionType::Driver);

  // Called by the parts
  const TopEquipmentInventory& PlayerInventory() const { return *playerInventory; }
  void ChangeCategory(EquipmentSlot slot, EquipmentSlot extraKey = EquipmentSlot::None);
  void ChangeInventoryAndInspector(EquipmentSlot key, EquipmentSlot extraKey);  // for the active slot
  void ChangeSelectedItem(TopEquipmentItemEntry* entry);                        // null hides the inspector
  void EquipItem(TopEquipmentItemEntry& entry);
  Routine PurchaseItem(std::shared_ptr<Item> item);
  void OnBackButton();

 private:
  Routine RunInternal() override;
  void Destroyed() override;
  void CreateHandle();
  void OnZazUraz();
  Routine ShowTutorial();
  void OpenStartSlot();
  Routine CloseDown();

  RoutineOf<bool> LoadEquipment();
  RoutineOf<bool> ReloadEquipment();
  void TakeOver(const EquipmentInventory& inventory);
  void ShowEquipment();
  Routine FollowRentals();
  Routine SaveEquipment();
  RoutineOf<bool> SaveInSilence();  // true if the server has all changes
  RoutineOf<Ref<TopShopDetailCardCommand>> CreateDetailCard(std::shared_ptr<Item> item);

  EquipmentOption::OptionType startOption = EquipmentOption::OptionType::Driver;
  bool showZazUrazLink = true;
  bool isClientOverrideToSimpleMode = false;  // the server has a custom bag, which the player has switched off
  bool isBuying = false, isLeaving = false, hasUnsavedChanges = false;

  NavHandlePtr navHandle;
  std::shared_ptr<TopEquipmentInventory> playerInventory;
  std::vector<std::string> savedIds;  // ids in the bag before any change
  Ref<TopEquipmentMenuCommand> menuCommand;
  Ref<TopEquipmentInventoryCommand> inventoryCommand;
  Ref<TopEquipmentInspectorCommand> inspectorCommand;
};
