#pragma once
#include "store/StoreServer.h"

namespace localserver {

// Requests about a player's equipment, inside and outside the bag.
void GetSlots(StoreCall& call, Reply& reply);
void GetOwnedItems(StoreCall& call, Reply& reply);
void Equip(StoreCall& call, Reply& reply);
void EquipOne(StoreCall& call, Reply& reply);
void GetSellableItems(StoreCall& call, Reply& reply);
void Sell(StoreCall& call, Reply& reply);

}  // namespace localserver
