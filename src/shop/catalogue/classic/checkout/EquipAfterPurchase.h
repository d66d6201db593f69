#pragma once
#include "shop/equipment/inventory/PlayerInventory.h"

struct EquipmentDef;
struct Item;
struct ItemWrapper;

// Computes the contents of the bag after the purchase of a club, a set or a ball.
namespace EquipAfterPurchase {
using InventoryData = PlayerInventory::InventoryData;

struct Bought {
  PlayerInventory::Entry entry;
  std::shared_ptr<const EquipmentDef> definition;
};
Bought Describe(const Item& item);  // empty if the item has no definition

// A putter, a set of irons or a ball always replaces the equipped one, so the player needn't choose a place.
bool HasOnePlace(const InventoryData& bought);

// The ids of the ball and the clubs in the bag once the bought item is equipped.
std::string BallToSave(const InventoryData& bought, const ItemWrapper& wrapper, const GetInventoryResponse& inventory);
std::vector<std::string> ClubsToSave(const InventoryData& bought, const GetInventoryResponse& inventory);
}  // namespace EquipAfterPurchase
