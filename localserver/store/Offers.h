#pragma once
#include "store/Catalogue.h"
#include "world/World.h"

namespace localserver {

// What a ware is to one player: whether they may have it, whether they have it, and what it costs them.

bool HasLevelFor(const Player& player, const Ware& ware);
bool HasTierFor(const Player& player, const Ware& ware);
// Owned for good: a club, a bag or the notebook; for a set or bundle, all its parts
bool IsBought(const Player& player, const Ware& ware);
bool IsRenting(const Player& player, const Ware& ware);  // for a set or bundle, any part
bool HasRentalDiscount(const Player& player, const Ware& ware);
int PriceFor(const Player& player, const Ware& ware);  // in credits
int GiftPriceFor(const Player& giver, const Ware& ware);

void WriteOffer(const Player& player, const Ware& ware, pugi::xml_node item);

}  // namespace localserver
