#pragma once
#include <map>
#include <string>
#include <vector>

#include "store/Catalogue.h"
#include "world/World.h"

namespace localserver {

// Which of a player's equipment lies in which slot of the bag. The five optional slots can hold any driver, wood,
// hybrid or wedge.
inline constexpr const char* kSlots[] = {"Balls",    "Putter",    "Irons", "Driver",
                                         "LobWedge", "SandWedge", "Wood",  "Hybrid"};
using BagLayout = std::map<std::string, const Ware*>;

// An expired rental is replaced by the item that was in its slot before, or else by the player's best of that kind. If
// the slot was empty before, it is empty again.
BagLayout LayoutOf(const Player& player, const Catalogue& catalogue);
void RemoveEndedRentals(Player& player, const Catalogue& catalogue);

// Replaces the equipped item of the same kind.
void PutInBag(Player& player, const Catalogue& catalogue, const Ware& ware);

// Replaces the whole bag. The player's own items fill in for a missing ball, putter or iron set and for expired
// rentals.
void Pack(Player& player, const Catalogue& catalogue, std::vector<const Ware*> wares);
// The same, with five optional clubs in the order of their slots.
void PackInSlotOrder(Player& player, const Catalogue& catalogue, std::vector<const Ware*> wares);

}  // namespace localserver
