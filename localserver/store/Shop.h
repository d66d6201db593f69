/*
 * Declares the functions that answer requests to the shop, grouped by the source file that defines
 * them. The handlers share the signature of Route::answer, so a route can hold a plain pointer to
 * one, and StoreServer::Answer calls it with the checked request and a reply whose body may
 * already be filled. NamedWare and RelatedTo are helpers for the handlers and take the catalogue
 * from their caller. The handlers in Trade.cpp keep that catalogue in a local variable for as long
 * as they use the ware found in it.
 */
#pragma once
#include "store/Catalogue.h"
#include "store/StoreServer.h"

namespace localserver {

// Requests to the shop

// Shop.cpp: single items
const Ware& NamedWare(const StoreCall& call, const Catalogue& catalogue);  // by the path
void GetItem(StoreCall& call, Reply& reply);
void GetReplacement(StoreCall& call, Reply& reply);
void GetGroupParent(StoreCall& call, Reply& reply);
void GetSetParent(StoreCall& call, Reply& reply);
void GetGroupItem(StoreCall& call, Reply& reply);
void GetGroupItemForLevel(StoreCall& call, Reply& reply);
void GetRefill(StoreCall& call, Reply& reply);
void GetReviews(StoreCall& call, Reply& reply);
void GetCustomClubs(StoreCall& call, Reply& reply);
void GetBundles(StoreCall& call, Reply& reply);
void GetBillboards(StoreCall& call, Reply& reply);

// Lists.cpp
std::vector<const Ware*> RelatedTo(const Catalogue& catalogue, const Ware& ware);
void GetItems(StoreCall& call, Reply& reply);
void GetCategory(StoreCall& call, Reply& reply);
void GetItemsOfBrand(StoreCall& call, Reply& reply);
void GetFeaturedItems(StoreCall& call, Reply& reply);
void GetRelatedItems(StoreCall& call, Reply& reply);
void GetCoinGear(StoreCall& call, Reply& reply);
void GetBrands(StoreCall& call, Reply& reply);
void GetSingleIds(StoreCall& call, Reply& reply);

// Trade.cpp
void Purchase(StoreCall& call, Reply& reply);
void Refill(StoreCall& call, Reply& reply);
void Rent(StoreCall& call, Reply& reply);
void Gift(StoreCall& call, Reply& reply);
void GiftToClub(StoreCall& call, Reply& reply);

}  // namespace localserver
