/*
 * Maps the inventory XML onto slots, each with its list of items and separate recommended and
 * custom items, plus one flag for the whole inventory.
 */
#include "shop/equipment/EquipmentInventory.h"

#include "shop/catalogue/Item.h"

void InventorySlot::Fields(XmlFields& f) {
  f.Element("SlotType", slotType);
  f.List("Items", "ItemThumbnail", items);
  f.Element("RecommendedItem", recommendedItem);
  f.Element("CustomItem", customItem);
}

void EquipmentInventory::Fields(XmlFields& f) {
  f.List("Slots", "InventorySlot", inventorySlots);
  f.Element("CustomEquipment", customEquipment);
}
