/*
 * Builds the cards for a slot and tracks which one is selected. ChangeCategory discards the old
 * rows, asks the inventory for the items, and lays out new cards in rows of three.
 * CreateClickListener has to run before it, because each new card is attached to that listener.
 * ChangeSubHeader remembers the active club family, and OtherFamilyOf uses it to ignore clicks on
 * the family already shown.
 */
#include "shop/equipment/screen/TopEquipmentInventoryPanel.h"

#include "shop/catalogue/Item.h"
#include "state/player/PlayerRules.h"
#include "ui/ClickListener.h"

PANEL(CreateTopEquipmentInventoryPanel, TopEquipmentInventoryPanel, "TopEquipment/TopEquipmentInventoryPanel",
      BaseWidth)

Ref<ClickListener> TopEquipmentInventoryPanel::CreateClickListener() {
  click = New<ClickListener>();
  for (DynamicButton* family : {&*driversButton, &*woodsHybridsButton, &*wedgesButton}) {
    click->Attach(static_cast<Button*>(family->button));
  }
  return click;
}

// `slot` is the slot to fill, while the two keys say which items to list. They can differ, as when
// woods are offered for the driver's slot.
void TopEquipmentInventoryPanel::ChangeCategory(const TopEquipmentInventory& inventory, EquipmentSlot slot,
                                                EquipmentSlot key, EquipmentSlot extraKey) {
  subHeader->SetActive(!PlayerLogic::IsSimpleEquipment() && TopEquipmentInventory::IsOptionalSlot(slot));
  Clear();

  auto items = inventory.ItemsOf(key, extraKey);
  // Anything already in the bag is left out, so it can't be picked for a second slot. The item of
  // this slot is added again below.
  std::erase_if(items, [&](const auto& item) { return inventory.IsInAnySlot(*item); });
  const auto equipped = inventory.Equipped(slot);
  if (const auto recommended = inventory.RecommendationItem(key)) {
    // A recommendation gets its own row, next to the equipped item for comparison. Without one,
    // the equipped item leads the normal list.
    GameObject* row = AddRow("_RecommendationTable");
    if (equipped) AddCard(equipmentEntryPrefab, row).Init(equipped, true);
    AddCard(recommendedEntryPrefab, row).InitAsPurchasable(recommended);
  } else if (equipped) {
    items.insert(items.begin(), equipped);
  }
  GameObject* row = nullptr;
  for (std::size_t i = 0; i < items.size(); ++i) {
    // Five items make two rows: indexes 0 to 2 go to "0001", and 3 and 4 to "0002".
    if (i % cardsInRow == 0) row = AddRow("000" + std::to_string(i / cardsInRow + 1));
    AddCard(equipmentEntryPrefab, row).Init(items[i], items[i] == equipped);
  }
  emptyView->SetActive(allItems.empty());
  StartRoutine(RepositionScrollView(itemScrollView, {0, 0}));
}

void TopEquipmentInventoryPanel::Clear() {
  // Buttons are detached while their cards still exist, before the rows that hold them are
  // destroyed.
  for (const auto& card : std::exchange(allItems, {})) click->Detach(card->gameObject->Find<Button>());
  for (const auto& row : std::exchange(allTableEntries, {})) row->DestroyNow();
}

GameObject* TopEquipmentInventoryPanel::AddRow(const std::string& name) {
  allTableEntries.push_back(Instantiate(equipmentTablePrefab, itemTable));
  allTableEntries.back()->name = name;
  return allTableEntries.back();
}

TopEquipmentItemEntry& TopEquipmentInventoryPanel::AddCard(TopEquipmentItemEntry* prefab, GameObject* parent) {
  allItems.push_back(Instantiate(prefab, parent));
  click->Attach(allItems.back()->gameObject->Find<Button>());
  return *allItems.back();
}

void TopEquipmentInventoryPanel::ChangeSubHeader(EquipmentSlot key) {
  using enum EquipmentSlot;
  // Drivers are the default for keys that belong to neither of the other families.
  activeButton = &*driversButton;
  if (key == Wood || key == Hybrid) activeButton = &*woodsHybridsButton;
  if (key == LobWedge || key == SandWedge) activeButton = &*wedgesButton;
  for (DynamicButton* family : {&*driversButton, &*woodsHybridsButton, &*wedgesButton}) {
    if (family == activeButton) {
      family->SetActivated();
    } else {
      family->SetDeactivated();
    }
  }
}

std::optional<EquipmentSlot> TopEquipmentInventoryPanel::OtherFamilyOf(const GameObject& clicked) const {
  const DynamicButton* family = clicked.Find<DynamicButton>();
  if (!family || family == activeButton) return std::nullopt;
  if (family == driversButton) return EquipmentSlot::Driver;
  return family == woodsHybridsButton ? EquipmentSlot::Wood : EquipmentSlot::SandWedge;
}

// ChangeCategory puts the equipped item first, so it's the initial choice. If the slot is empty, a
// recommendation comes first.
TopEquipmentItemEntry* TopEquipmentInventoryPanel::InitialItem() const {
  return allItems.empty() ? nullptr : &*allItems.front();
}

void TopEquipmentInventoryPanel::ChangeItem(TopEquipmentItemEntry* entry) {
  currentSelectionEntry = entry;
  // A null entry deselects the cards.
  for (const auto& card : allItems) card->SetSelected(&*card == entry);
}

void TopEquipmentInventoryPanel::EquipItem(const Item& item) {
  for (const auto& card : allItems) {
    // The recommended card is skipped because it isn't the player's item and can't be in the slot.
    if (!card->IsPurchasable()) card->SetInSlot(card->currentItem->id == item.id);
  }
}
