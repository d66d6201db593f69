#pragma once
#include "store/Catalogue.h"
#include "store/StoreServer.h"

// The shop and what players own. Purchases change the profile and the balance as long as the server runs.

// Shop.cpp
const Ware& NamedWare(const StoreCall& call, const Catalogue& catalogue);  // one of the steps of the path
void GetItem(StoreCall& call, Reply& reply);
void GetParent(StoreCall& call, Reply& reply);
void GetGroupItem(StoreCall& call, Reply& reply);
void GetItems(StoreCall& call, Reply& reply);
void GetCategory(StoreCall& call, Reply& reply);
void GetItemsOfBrand(StoreCall& call, Reply& reply);
void GetFeaturedItems(StoreCall& call, Reply& reply);
void GetRelatedItems(StoreCall& call, Reply& reply);
void GetCoinGear(StoreCall& call, Reply& reply);
void GetBundles(StoreCall& call, Reply& reply);
void GetSingleIds(StoreCall& call, Reply& reply);
void GetBrands(StoreCall& call, Reply& reply);

// Trade.cpp
void Purchase(StoreCall& call, Reply& reply);
void Refill(StoreCall& call, Reply& reply);
void Rent(StoreCall& call, Reply& reply);
void Gift(StoreCall& call, Reply& reply);
void GiftToClub(StoreCall& call, Reply& reply);
