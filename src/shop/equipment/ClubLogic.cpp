/*
 * Builds the player's club list from server data and answers questions about rentals, club sets
 * and coin offers. The rental questions are conditions handed to `FindOwnedClub`, which searches
 * the current player's clubs. Set questions go from a club to its definition and from there to the
 * set's name in the repository.
 */
#include "shop/equipment/ClubLogic.h"

#include <algorithm>

#include "engine/data/FindFirst.h"
#include "engine/data/Format.h"
#include "shop/catalogue/ItemList.h"
#include "shop/equipment/ClubSetDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/OwnedEquipmentData.h"
#include "state/player/PlayerLogic.h"

// The functions of `ClubLogic` about owned clubs. Those about the active shot are in ClubChoice.cpp.
namespace ClubLogic {
std::vector<ClubItem> CreateClubItems(const std::vector<ClubItemData>& data) {
  std::vector<ClubItem> clubs;
  for (const ClubItemData& one : data) {
    ClubItem& club = clubs.emplace_back();
    club.id = one.clubId;
    club.isEquipped = one.isInBag;
    club.isRental = one.isRented;
    club.isRentalExpired = one.isExpired;
    club.rentalExpiration = one.utcRentalExpired;
  }
  return clubs;
}

// Overwrites the flag of each club by whether its id is in `equipped`. An empty list therefore
// unequips all clubs, and ids that the player's list lacks are not added.
void UpdateEquippedClubs(std::vector<ClubItem>& clubs, const std::vector<ClubItemData>& equipped) {
  for (ClubItem& club : clubs) {
    club.isEquipped = std::ranges::find(equipped, club.id, &ClubItemData::clubId) != equipped.end();
  }
}

// Gives null both without a current player and without a match, so the `Player...` functions
// answer false when nobody is signed in.
template <class Condition>
static const ClubItem* FindOwnedClub(const Condition& condition) {
  const auto& player = PlayerLogic::CurrentPlayer();
  if (!player) return nullptr;
  return FindFirst(player->clubItems, condition);
}

// Compares the expiration with the clock instead of reading `isRentalExpired`, so a rental counts
// as soon as its time is up, even before the server reports it.
bool PlayerHasEquippedExpiredClubs() {
  return FindOwnedClub([](const ClubItem& club) { return club.isEquipped && club.isRental && club.IsExpiredRental(); });
}
bool PlayerHasUnEquippedRentalClub() {
  return FindOwnedClub([](const ClubItem& club) { return !club.isEquipped && club.isRental && !club.isRentalExpired; });
}
bool PlayerHasExpiringRentalClub(TimeSpan within) {
  return FindOwnedClub([&](const ClubItem& club) {
    // The difference is negative once the time has passed, so a rental that ran out but isn't yet
    // flagged by the server also counts.
    return club.isRental && !club.isRentalExpired && club.rentalExpiration - DateTime::UtcNow() <= within;
  });
}
// The flag limits this to rentals that have ended, since `HasRentalDiscount` alone is also true
// while a rental runs.
bool PlayerHasExpiredDiscountClubs() {
  return FindOwnedClub([](const ClubItem& club) { return club.isRentalExpired && club.HasRentalDiscount(); });
}

std::string ExpiredTimerFormat(TimeSpan left) {
  // Also catches negative spans, so the later formats never get negative parts.
  if (left.TotalSeconds() < 1) return "00:00";
  // Exactly 48 hours isn't above the limit and still shows as 48:00:00.
  if (left.TotalHours() > 48) return Format("{0}D {1:D2}H {2:D2}M", {left.Days(), left.Hours(), left.Minutes()});
  if (left.TotalHours() < 1) return Format("{0:D2}:{1:D2}", {left.Minutes(), left.Seconds()});
  // Days are folded into the hours: 1 day, 1 hour, 2 minutes and 3 seconds gives 1 * 24 + 1 = 25,
  // so 25:02:03.
  return Format("{0:D2}:{1:D2}:{2:D2}", {left.Days() * 24 + left.Hours(), left.Minutes(), left.Seconds()});
}

// The club's display name serves as the key of the set. A null club, a club without a definition
// and a name without a set all give null.
std::shared_ptr<const ClubSetDef> GetClubSet(const ClubItem* club) {
  const auto def = club ? EquipmentDefRepository::Find<ClubDef>(club->id) : nullptr;
  return def ? GetClubSetById(def->inventoryDisplay.name) : nullptr;
}
std::shared_ptr<const ClubSetDef> GetClubSetById(std::string_view name) {
  return EquipmentDefRepository::FindClubSet(name);
}

bool IsClubSetRented(std::string_view itemName) { return GetFirstRentalSetItem(itemName); }
// The name must belong to a known set, and a club counts as a member if its `subSetDefId` equals
// that name. `HasRentalDiscount` demands a rental, so owned clubs don't match, while a rental that
// ended recently still does.
const ClubItem* GetFirstRentalSetItem(std::string_view itemName) {
  if (!GetClubSetById(itemName)) return nullptr;
  return FindOwnedClub([&](const ClubItem& club) {
    const auto def = EquipmentDefRepository::Find<ClubDef>(club.id);
    return def && def->inventoryDisplay.subSetDefId == itemName && club.HasRentalDiscount();
  });
}

static bool IsSoldForCoins(const std::shared_ptr<Item>& item) {
  return item->IsCoinItem() && !item->isHidden && item->isIndividualResale;
}
bool HasCoinItem(const ItemList* items) { return items && std::ranges::any_of(items->items, IsSoldForCoins); }
// A club can be on sale by itself or through its set, so both ids are compared. If no set is
// found, the club's own id decides alone.
bool IsCoinItem(const ClubItem* club, const ItemList* items) {
  if (!club || !items) return false;
  const auto set = GetClubSet(club);
  return std::ranges::any_of(items->items, [&](const std::shared_ptr<Item>& item) {
    return IsSoldForCoins(item) && (item->gameObjectId == club->id || (set && item->gameObjectId == set->id));
  });
}
}  // namespace ClubLogic
