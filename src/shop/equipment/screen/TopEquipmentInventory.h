#pragma once
#include <map>

#include "engine/data/DateTime.h"
#include "shop/equipment/EquipmentInventory.h"

struct Item;

// The bag while the player changes it: what they own for each slot, and what lies in it. Making one also tells the
// player's record which items they own.
class TopEquipmentInventory {
 public:
  using Items = std::vector<std::shared_ptr<Item>>;

  explicit TopEquipmentInventory(const EquipmentInventory& reply);

  std::shared_ptr<Item> Equipped(EquipmentSlot slot) const;  // absent for an empty slot
  void EquipmentChange(const std::shared_ptr<Item>& item, EquipmentSlot slot);
  DateTime NextRentalEnd() const;  // as far as it is known
  bool HoldsEndedRental() const;   // in whose place the server puts what lay there before
  bool HasChanged() const;
  bool IsInAnySlot(const Item& item) const;
  bool IsEquippedClub(const Item& item) const;  // in one of the optional slots

  Items ItemsOf(EquipmentSlot key, EquipmentSlot extraKey) const;
  std::shared_ptr<Item> RecommendationItem(EquipmentSlot key) const;

  // By the ids of the game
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
