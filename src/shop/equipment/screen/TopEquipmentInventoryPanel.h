#pragma once
#include "data/images/DynamicButton.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "shop/equipment/screen/TopEquipmentInventory.h"
#include "shop/equipment/screen/TopEquipmentItemEntry.h"
#include "shop/equipment/screen/TopEquipmentPanel.h"

class ClickListener;
struct Item;

// The cards for one slot: what lies in it, what the store recommends, and what else the player has for it. An optional
// slot of a custom bag has the three families of clubs above them.
class TopEquipmentInventoryPanel final : public TopEquipmentPanel {
 public:
  Ref<ClickListener> CreateClickListener();  // cards join it as they are made

  void ChangeCategory(const TopEquipmentInventory& inventory, EquipmentSlot slot, EquipmentSlot key,
                      EquipmentSlot extraKey);
  void ChangeSubHeader(EquipmentSlot key);
  // The kind that leads the list of a family's button, unless that family is shown already.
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
