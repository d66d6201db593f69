#pragma once

struct Item;

ENUM(EquipmentSlot, None, Balls, Putter, Irons, Driver, LobWedge, SandWedge, Wood, Hybrid)

// A slot of the bag, and the player's items for it.
struct InventorySlot {
  EquipmentSlot slotType = EquipmentSlot::None;
  std::vector<std::shared_ptr<Item>> items;
  std::shared_ptr<Item> recommendedItem, customItem;
  void Fields(XmlFields& f);
};

struct EquipmentInventory {
  static constexpr const char* XmlName = "Inventory";

  std::vector<InventorySlot> inventorySlots;
  bool customEquipment = false;
  void Fields(XmlFields& f);
};
