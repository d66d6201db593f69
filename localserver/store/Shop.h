#pragma once
#include "store/StoreServer.h"

// The shop and what players own. Purchases change the profile and the balance as long as the server runs.

void GetItem(StoreCall& call, Reply& reply);
void GetItems(StoreCall& call, Reply& reply);
void GetCategory(StoreCall& call, Reply& reply);
void GetBrands(StoreCall& call, Reply& reply);
void GetSlots(StoreCall& call, Reply& reply);
void GetOwnedItems(StoreCall& call, Reply& reply);
void Purchase(StoreCall& call, Reply& reply);
void Equip(StoreCall& call, Reply& reply);

void GiveItem(const World& world, Player& player, const std::string& id,
              int quantity);  // what the shop doesn't know, it doesn't give
