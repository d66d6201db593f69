/*
 * Keeps the bag in memory while the player edits it. The constructor turns the server's reply into
 * a map of slots, picks the equipped item of each and keeps a copy as the baseline.
 * EquipmentChange then edits only the current map, and HasChanged compares the two. The save
 * methods read the current map, so they include changes made since loading. Empty slots have no
 * entry, which lets the loops use the stored items without null checks.
 */
#include "shop/equipment/screen/TopEquipmentInventory.h"

#include "core/logging/DebugUtils.h"
#include "services/ErrorTrackingManager.h"
#include "shop/catalogue/Item.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"

static std::string CategoryFault(std::string_view name, std::string_view fault) {
  return "ERROR: Inventory category " + std::string(name) + " " + std::string(fault);
}

TopEquipmentInventory::TopEquipmentInventory(const EquipmentInventory& reply) {
  using enum EquipmentSlot;
  // The record is rebuilt from this reply, so the old ids have to go first.
  PlayerLogic::ClearOwnedItems();
  for (const InventorySlot& slot : reply.inventorySlots) {
    // The first listing of a slot wins. The items of a second one are neither stored nor recorded
    // as owned.
    if (!inventory.emplace(slot.slotType, slot).second) {
      DebugUtils::LogWarning("The inventory lists this slot twice: " + std::string(NameOf(slot.slotType)));
      continue;
    }
    for (const auto& item : slot.items) {
      if (!item->IsRented()) PlayerLogic::AddOwnedItem(item->id);
    }
  }
  for (const EquipmentSlot key : {Balls, Putter, Irons, Driver, LobWedge, SandWedge, Wood, Hybrid}) {
    EquipmentChange(EquippedItemForSlot(key), key);
  }
  // The baseline for HasChanged, so it must be copied after the slots are filled.
  loaded = equipped;
}

// The first item of a slot counts as the equipped one, unless a custom bag is in use and the slot
// has a custom item.
std::shared_ptr<Item> TopEquipmentInventory::EquippedItemForSlot(EquipmentSlot key) const {
  const auto found = inventory.find(key);
  if (found == inventory.end() || found->second.items.empty()) {
    ErrorTrackingManager::LeaveBreadcrumb(
        CategoryFault(NameOf(key), found == inventory.end() ? "doesn't exist!" : "doesn't have any items in it!"));
    return nullptr;
  }
  const InventorySlot& slot = found->second;
  return !PlayerLogic::IsSimpleEquipment() && slot.customItem ? slot.customItem : slot.items.front();
}

std::shared_ptr<Item> TopEquipmentInventory::Equipped(EquipmentSlot slot) const {
  const auto found = equipped.find(slot);
  return found == equipped.end() ? nullptr : found->second;
}

// A null item is ignored, so a filled slot can be given another item but never emptied.
void TopEquipmentInventory::EquipmentChange(const std::shared_ptr<Item>& item, EquipmentSlot slot) {
  if (item && slot != EquipmentSlot::None) equipped[slot] = item;
}

// The remaining seconds count from `received`, the time this object was created. With inventory
// entries of 600 and 3600 seconds, the longer one decides, and the rental ends an hour after that
// time. Items that aren't rented get `Latest()`, so they never seem to have ended.
DateTime TopEquipmentInventory::EndOfRental(const Item& item) const {
  if (!item.IsRented()) return DateTime::Latest();
  const auto& last = std::ranges::max(item.inventory, {}, &Item::Inventory::rentalSecondsRemaining);
  return received + TimeSpan::FromSeconds(last.rentalSecondsRemaining);
}
DateTime TopEquipmentInventory::NextRentalEnd() const {
  DateTime next = DateTime::Latest();
  for (const auto& [key, slot] : inventory) {
    // Looks at the listed items of each slot, equipped or not.
    for (const auto& item : slot.items) next = std::min(next, EndOfRental(*item));
  }
  return next;
}
bool TopEquipmentInventory::HoldsEndedRental() const {
  return std::ranges::any_of(
      equipped, [this, now = DateTime::UtcNow()](const auto& slot) { return EndOfRental(*slot.second) <= now; });
}

// Only ids are compared, not slots. That is enough because `equipped` starts as a copy of `loaded`
// and never loses a slot: equal sizes mean equal keys, in the same map order. Filling an empty
// slot changes the size, and putting the first item back counts as no change.
bool TopEquipmentInventory::HasChanged() const {
  return !std::ranges::equal(equipped, loaded,
                             [](const auto& now, const auto& before) { return now.second->id == before.second->id; });
}

bool TopEquipmentInventory::IsInAnySlot(const Item& item) const {
  return std::ranges::any_of(equipped, [&](const auto& slot) { return slot.second->id == item.id; });
}

bool TopEquipmentInventory::IsEquippedClub(const Item& item) const {
  return std::ranges::any_of(
      equipped, [&](const auto& slot) { return IsOptionalSlot(slot.first) && slot.second->id == item.id; });
}

// The server may list a club under both keys, so duplicates are skipped.
TopEquipmentInventory::Items TopEquipmentInventory::ItemsOf(EquipmentSlot key, EquipmentSlot extraKey) const {
  // Items of the main key come first. If it lists ids 1 and 2 and the extra key lists 2 and 3, the
  // result is 1, 2, 3.
  Items items;
  for (const EquipmentSlot kind : {key, extraKey}) {
    const auto slot = inventory.find(kind);
    if (kind == EquipmentSlot::None || slot == inventory.end()) continue;
    for (const auto& item : slot->second.items) {
      if (!std::ranges::count(items, item->id, &Item::id)) items.push_back(item);
    }
  }
  return items;
}

std::shared_ptr<Item> TopEquipmentInventory::RecommendationItem(EquipmentSlot key) const {
  const auto slot = inventory.find(key);
  return slot == inventory.end() ? nullptr : slot->second.recommendedItem;
}

std::string TopEquipmentInventory::BallIdToSave() const {
  const auto ball = Equipped(EquipmentSlot::Balls);
  return ball ? ball->gameObjectId : "";
}

// The store expects the slots in this order, and a comma after every id except the hybrid's.
std::string TopEquipmentInventory::ClubIdsToSave() const {
  using enum EquipmentSlot;
  static constexpr std::pair<EquipmentSlot, const char*> slots[] = {
      {Irons, "Club Set"},       {Putter, "Putter"}, {Driver, "Driver"}, {LobWedge, "Lob Wedge"},
      {SandWedge, "Sand Wedge"}, {Wood, "Wood"},     {Hybrid, "Hybrid"}};
  std::string ids;
  for (const auto& [slot, name] : slots) {
    if (const auto club = Equipped(slot)) {
      ids += club->gameObjectId + (slot == Hybrid ? "" : ",");
    } else {
      // An empty slot adds nothing to the string and is only logged.
      const std::string fault = CategoryFault(name, "doesn't have any items equipped in it!");
      DebugUtils::LogError(fault);
      ErrorTrackingManager::LeaveBreadcrumb(fault);
    }
  }
  return ids;
}

std::vector<std::string> TopEquipmentInventory::EquippedIds() const {
  std::vector<std::string> ids;
  // Unlike ClubIdsToSave, this includes the ball, and the order is that of the slot keys.
  for (const auto& [slot, item] : equipped) ids.push_back(item->gameObjectId);
  return ids;
}
