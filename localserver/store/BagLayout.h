#pragma once
#include <map>
#include <string>
#include <vector>

#include "store/Catalogue.h"
#include "world/World.h"

// Which of a player's equipment lies in which slot of the bag. The five optional slots can hold any driver, wood,
// hybrid or wedge.
inline constexpr const char* kSlots[] = {"Balls",    "Putter",    "Irons", "Driver",
                                         "LobWedge", "SandWedge", "Wood",  "Hybrid"};
using BagLayout = std::map<std::string, const Ware*>;

// In the place of a rental that has run out is what lay there before it, or else the player's best of that kind. A
// place that was empty before is empty again.
BagLayout LayoutOf(const Player& player, const Catalogue& catalogue);
void TakeOutEndedRentals(Player& player, const Catalogue& catalogue);

// It takes the place of what is of its kind.
void PutInBag(Player& player, const Catalogue& catalogue, const Ware& ware);

// Each replaces the whole bag. Without a ball, a putter or irons it gets some of the player's own, and so does the
// place of a rental that has run out.
void Pack(Player& player, const Catalogue& catalogue, std::vector<const Ware*> wares);
// Five optional clubs come in the order of their slots.
void PackInSlotOrder(Player& player, const Catalogue& catalogue, std::vector<const Ware*> wares);
