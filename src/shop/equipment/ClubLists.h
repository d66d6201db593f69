#pragma once
#include <initializer_list>
#include <span>
#include <string_view>
#include <vector>

#include "shop/equipment/EquipmentItem.h"

// Picks clubs by class, and skips clubs without a definition. Nothing in the game uses it yet.
namespace ClubLists {
using Clubs = std::span<const ClubItem>;

void CollectClubsOfType(Clubs clubs, std::initializer_list<std::string_view> classes, std::vector<ClubItem>& target);

// Ordered by id
std::vector<ClubItem> AllDrivers(Clubs clubs);
std::vector<ClubItem> AllHybrids(Clubs clubs);
std::vector<ClubItem> AllWoods(Clubs clubs);
std::vector<ClubItem> AllIrons(Clubs clubs);
std::vector<ClubItem> AllWedges(Clubs clubs);  // lob, pitching and sand wedges
std::vector<ClubItem> AllPutters(Clubs clubs);
}  // namespace ClubLists
