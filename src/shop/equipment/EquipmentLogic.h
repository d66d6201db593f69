#pragma once
#include "shop/equipment/EquipmentInventory.h"

// Rules of clubs, balls and bags.
namespace EquipmentLogic {
// What a player takes to the course: one item for each place of the bag that has any.
inline std::vector<std::shared_ptr<Item>> EquippedItemList(const EquipmentInventory& inventory) {
  std::vector<std::shared_ptr<Item>> items;
  for (const InventorySlot& slot : inventory.inventorySlots) {
    if (slot.customItem) {
      items.push_back(slot.customItem);
    } else if (!slot.items.empty()) {
      items.push_back(slot.items.front());
    }
  }
  return items;
}
}  // namespace EquipmentLogic
