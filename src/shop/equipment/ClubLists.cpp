/*
 * Filters a list of clubs by the class in their definitions. The `All...` functions pass their
 * class names to `AllOf`, which collects the matches and sorts the copy, so the caller's list
 * stays as it is.
 */
#include "shop/equipment/ClubLists.h"

#include <algorithm>

#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentDefRepository.h"

namespace ClubLists {
// Appends to `target` without clearing it, so that several calls can gather into one list. Matches
// keep the order of `clubs`, and class names must match exactly, including case.
void CollectClubsOfType(Clubs clubs, std::initializer_list<std::string_view> classes, std::vector<ClubItem>& target) {
  for (const ClubItem& club : clubs) {
    const auto def = EquipmentDefRepository::Find<ClubDef>(club.id);
    if (def && std::ranges::count(classes, def->clubClass)) target.push_back(club);
  }
}

static std::vector<ClubItem> AllOf(Clubs clubs, std::initializer_list<std::string_view> classes) {
  std::vector<ClubItem> found;
  CollectClubsOfType(clubs, classes, found);
  // Ids are strings, so "10" comes before "9".
  std::ranges::sort(found, {}, &ClubItem::id);
  return found;
}

std::vector<ClubItem> AllDrivers(Clubs clubs) { return AllOf(clubs, {"Driver"}); }
std::vector<ClubItem> AllHybrids(Clubs clubs) { return AllOf(clubs, {"Hybrid"}); }
std::vector<ClubItem> AllWoods(Clubs clubs) { return AllOf(clubs, {"Wood"}); }
std::vector<ClubItem> AllIrons(Clubs clubs) { return AllOf(clubs, {"Iron"}); }
std::vector<ClubItem> AllWedges(Clubs clubs) { return AllOf(clubs, {"LW", "PW", "SW"}); }
std::vector<ClubItem> AllPutters(Clubs clubs) { return AllOf(clubs, {"P"}); }
}  // namespace ClubLists
