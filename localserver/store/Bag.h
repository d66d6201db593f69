#pragma once
#include "store/StoreServer.h"

// What a player has in the bag and beside it, as the store tells and changes it.
void GetSlots(StoreCall& call, Reply& reply);
void GetOwnedItems(StoreCall& call, Reply& reply);
void Equip(StoreCall& call, Reply& reply);
void EquipOne(StoreCall& call, Reply& reply);
void GetSellableItems(StoreCall& call, Reply& reply);
void Sell(StoreCall& call, Reply& reply);
