#pragma once
#include "data/images/DynamicButton.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "shop/equipment/screen/TopEquipmentInventory.h"
#include "shop/equipment/screen/TopEquipmentItemEntry.h"
#include "shop/equipment/screen/TopEquipmentPanel.h"

class ClickListener;
struct Item;

// The cards for a slot: the equipped item, the store's recommendation and the player's other items. For an optional
// slot of a custom bag, buttons above the cards select one of three club families.
class TopEquipmentInventoryPanel final : public TopEquipmentPanel {
 public:
  Ref<ClickListener> CreateClickListener();  // also gets the cards created later

  void ChangeCategory(const TopEquipmentInventory& inventory, EquipmentSlot slot, EquipmentSlot key,
                      EquipmentSlot extraKey);
  void ChangeSubHeader(EquipmentSlot key);
  // Returns the main slot of the clicked family button, or nullopt if that family is already shown.
  std::optional<EquipmentSlot> OtherFamilyOf(const GameObject& clicked) const;

  TopEquipmentItemEntry* InitialItem() const;
  TopEquipmentItemEntry* CurrentSelectionEntry() const { return currentSelectionEntry; }
  void ChangeItem(TopEquipmentItemEntry* entry);
  void EquipItem(const Item& item);

 private:
  static constexpr std::size_t cardsInRow = 3;

  void Clear();
  GameObject* AddRow(const std::string& name);
  TopEquipmentItemEntry& AddCard(TopEquipmentItemEntry* prefab, GameObject* parent);

  Part<TopEquipmentItemEntry> equipmentEntryPrefab{this, "equipmentEntryPrefab"};
  Part<TopEquipmentItemEntry> recommendedEntryPrefab{this, "recommendedEntryPrefab"};
  Part<GameObject> equipmentTablePrefab{this, "equipmentTablePrefab"};
  Part<GameObject> subHeader{this, "subHeader"}, itemTable{this, "itemTable"}, emptyView{this, "emptyView"};
  Part<DynamicButton> driversButton{this, "driversButton"}, woodsHybridsButton{this, "woodsHybridsButton"};
  Part<DynamicButton> wedgesButton{this, "wedgesButton"};
  Part<ScrollView> itemScrollView{this, "itemScrollView"};

  Ref<ClickListener> click;
  std::vector<Ref<TopEquipmentItemEntry>> allItems;
  std::vector<Ref<GameObject>> allTableEntries;
  Weak<TopEquipmentItemEntry> currentSelectionEntry;
  Weak<DynamicButton> activeButton;
};

Ref<TopEquipmentInventoryPanel> CreateTopEquipmentInventoryPanel();
