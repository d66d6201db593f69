#pragma once
#include "shop/equipment/inventory/PlayerInventory.h"

struct EquipmentDef;
struct Item;
struct ItemWrapper;

// How a club, a set or a ball that was just bought gets into the bag.
namespace EquipAfterPurchase {
using InventoryData = PlayerInventory::InventoryData;

struct Bought {
  PlayerInventory::Entry entry;
  std::shared_ptr<const EquipmentDef> definition;
};
Bought Describe(const Item& item);  // neither, for what no definition describes

// A putter, a set of irons or a ball can only take the place of the one before, so the player needn't be asked.
bool HasOnePlace(const InventoryData& bought);

// What the bag is to hold with it.
std::string BallToSave(const InventoryData& bought, const ItemWrapper& wrapper, const GetInventoryResponse& inventory);
std::vector<std::string> ClubsToSave(const InventoryData& bought, const GetInventoryResponse& inventory);
}  // namespace EquipAfterPurchase
