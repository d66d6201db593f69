#pragma once
#include <map>

#include "engine/data/DateTime.h"
#include "shop/equipment/EquipmentInventory.h"

struct Item;

// The bag while the player changes it: the available items and the equipped item of each slot. The constructor also
// updates the player's record of owned items.
class TopEquipmentInventory {
 public:
  using Items = std::vector<std::shared_ptr<Item>>;

  explicit TopEquipmentInventory(const EquipmentInventory& reply);

  std::shared_ptr<Item> Equipped(EquipmentSlot slot) const;  // null if the slot is empty
  void EquipmentChange(const std::shared_ptr<Item>& item, EquipmentSlot slot);
  DateTime NextRentalEnd() const;  // `Latest()` if there is none
  bool HoldsEndedRental() const;   // the server then restores the slot's previous item
  bool HasChanged() const;
  bool IsInAnySlot(const Item& item) const;
  bool IsEquippedClub(const Item& item) const;  // in one of the optional slots

  Items ItemsOf(EquipmentSlot key, EquipmentSlot extraKey) const;
  std::shared_ptr<Item> RecommendationItem(EquipmentSlot key) const;

  // Ids are `Item::gameObjectId`.
  std::string BallIdToSave() const;
  std::string ClubIdsToSave() const;
  std::vector<std::string> EquippedIds() const;

  static bool IsOptionalSlot(EquipmentSlot slot) { return slot >= EquipmentSlot::Driver; }

 private:
  DateTime EndOfRental(const Item& item) const;
  std::shared_ptr<Item> EquippedItemForSlot(EquipmentSlot key) const;

  const DateTime received = DateTime::UtcNow();
  std::map<EquipmentSlot, InventorySlot> inventory;
  std::map<EquipmentSlot, std::shared_ptr<Item>> equipped, loaded;  // without the empty slots
};
