/*
 * Decides whether the player gets a notice about rented clubs, which clubs it lists and what they
 * cost. ChooseMode takes the most urgent mode and confirms it against the individual clubs;
 * ClubsFor then applies the listing rule of that mode. Clubs are grouped by CatalogueIdOf, so that
 * a set counts as one and MarkExpired and MarkBought reach all of its records. The functions that
 * read or change these records need a current player. Offers already made are remembered in the
 * player preferences.
 */
#include "shop/equipment/rentals/RentalRules.h"

#include <algorithm>
#include <set>

#include "core/settings/PlayerPrefsHelper.h"
#include "core/settings/PlayerPrefsKey.h"
#include "engine/data/Conversion.h"
#include "shop/catalogue/ItemList.h"
#include "shop/catalogue/PurchaseFlowLogic.h"
#include "shop/equipment/ClubLogic.h"
#include "shop/equipment/ClubSetDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "state/player/PlayerLogic.h"

namespace RentalRules {
namespace {
constexpr int kLeastLevelForUnequipped = 10;

TimeSpan ExpiringWithin() { return TimeSpan::FromHours(1); }
// Also true for a rental that is already over, because the difference is then negative. Callers
// that want running rentals only must test isRentalExpired as well.
bool EndsSoon(const ClubItem& club) { return club.rentalExpiration - DateTime::UtcNow() <= ExpiringWithin(); }

// The order of the tests is the order of urgency. A player with an expired equipped club and one
// that expires soon gets the first notice.
Mode MostUrgentMode() {
  if (ClubLogic::PlayerHasEquippedExpiredClubs()) return Mode::EquippedRentalsExpired;
  if (ClubLogic::PlayerHasUnEquippedRentalClub()) return Mode::RentalNotEquipped;
  if (ClubLogic::PlayerHasExpiringRentalClub(ExpiringWithin())) return Mode::RentalExpiring;
  return ClubLogic::PlayerHasExpiredDiscountClubs() ? Mode::ExpiredDiscountedClubs : Mode::None;
}

// ---- Last chance for a discount
DateTime EndOfDiscount(const ClubItem& club) {
  // The discount runs from the end of the rental. With 86400 seconds, a rental that ended on
  // Monday at 08:00 keeps its discount until Tuesday at 08:00.
  return club.rentalExpiration + TimeSpan::FromSeconds(*PurchaseFlowLogic::rentalPurchaseDiscountSeconds);
}
std::string OfferOf(const ClubItem& club) {  // a new rental of the same club makes a new offer
  return CatalogueIdOf(club) + '@' + ToText(club.rentalExpiration.ToUnixMilliseconds());
}
bool IsLastChance(const ClubItem& club) {
  const bool isOffered = club.isRentalExpired && !club.isEquipped && club.HasRentalDiscount();
  // For a discount that ends at 20:00, this is false at 07:00 with 13 hours left and true from
  // 08:00 on, until NoteLastChances has stored the offer.
  return isOffered && EndOfDiscount(club) - DateTime::UtcNow() <= TimeSpan::FromHours(12) &&
         !std::ranges::count(PlayerPrefsHelper::GetStringList(PlayerPrefsKey::LastChanceRentals), OfferOf(club));
}

bool CallsForNotice(Mode mode, const ClubItem& club) {
  switch (mode) {
    case Mode::EquippedRentalsExpired: return club.isEquipped && club.rentalExpiration < DateTime::UtcNow();
    case Mode::RentalNotEquipped: return !club.isRentalExpired && !club.isEquipped;
    case Mode::RentalExpiring: return !club.isRentalExpired && EndsSoon(club);
    case Mode::ExpiredDiscountedClubs: return IsLastChance(club);
    default: return false;
  }
}

// A notice also lists clubs that alone wouldn't have caused it.
bool IsListed(Mode mode, const ClubItem& club) {
  switch (mode) {
    case Mode::EquippedRentalsExpired: return club.isEquipped && club.isRentalExpired;
    case Mode::RentalNotEquipped: return !club.isEquipped && !club.isRentalExpired;
    // Includes rentals that have just run out: 20 minutes past the end is -20 minutes, which is
    // less than an hour. CallsForNotice excludes them, so they can't cause this notice.
    case Mode::RentalExpiring: return EndsSoon(club);
    case Mode::ExpiredDiscountedClubs: return IsLastChance(club);
    default: return false;
  }
}

// The store must sell this very club, visibly and as a single resale; otherwise the notice would
// list something that can't be bought.
bool IsOffered(const ClubItem& club, const ItemList& storeItems) {
  return std::ranges::any_of(storeItems.items, [&](const auto& item) {
    return item->gameObjectId == club.id && !item->isHidden && item->isIndividualResale;
  });
}

// The pointers lead into the player's own list, so that changes through them reach the record.
// They are valid until clubItems grows or shrinks.
std::vector<ClubItem*> RecordsOf(const std::string& id) {
  std::vector<ClubItem*> records;
  for (ClubItem& own : PlayerLogic::CurrentPlayer()->clubItems) {
    if (CatalogueIdOf(own) == id) records.push_back(&own);
  }
  return records;
}
}  // namespace

Mode ChooseMode() {
  const Mode mode = MostUrgentMode();
  if (mode == Mode::None) return mode;
  const Player& player = *PlayerLogic::CurrentPlayer();
  // Level 10 itself gets the notice. A dropped mode is not replaced by a less urgent one.
  if (mode == Mode::RentalNotEquipped && player.level < kLeastLevelForUnequipped) return Mode::None;
  const auto callsForIt = [mode](const ClubItem& club) { return club.isRental && CallsForNotice(mode, club); };
  return std::ranges::any_of(player.clubItems, callsForIt) ? mode : Mode::None;
}

std::vector<ClubItem> ClubsFor(Mode mode, const ItemList& storeItems) {
  std::vector<ClubItem> clubs;
  std::set<std::string> listed;
  for (const ClubItem& club : PlayerLogic::CurrentPlayer()->clubItems) {
    if (!club.isRental || !IsListed(mode, club) || !IsOffered(club, storeItems)) continue;
    // The insertion fails for an id that is already listed, so three rented clubs of one set give
    // one entry, the first in the player's order.
    if (listed.insert(CatalogueIdOf(club)).second) clubs.push_back(club);
  }
  return clubs;
}

void NoteLastChances(const std::vector<ClubItem>& offered) {
  constexpr std::size_t mostKept = 20;  // the offers expire soon
  auto noted = PlayerPrefsHelper::GetStringList(PlayerPrefsKey::LastChanceRentals);
  for (const ClubItem& club : offered) noted.push_back(OfferOf(club));
  // Drops the oldest offers: 19 noted and 3 new ones make 22, so the first 2 go. The size test is
  // needed because a shorter list has no position 20 before its end.
  if (noted.size() > mostKept) noted.erase(noted.begin(), noted.end() - mostKept);
  PlayerPrefsHelper::SetStringList(PlayerPrefsKey::LastChanceRentals, noted);
}

// Adds up each club it is given, so the list should hold one club per set, as ClubsFor returns it.
// An empty list gives zeros and no discount.
Totals TotalsOf(const std::vector<ClubItem>& clubs) {
  Totals totals;
  for (const ClubItem& club : clubs) {
    totals.price += PurchaseFlowLogic::GetNonRentalClubPrice(club);
    totals.discountedPrice += PurchaseFlowLogic::GetRentalClubPrice(club);
    totals.hasDiscount |= club.HasRentalDiscount();
  }
  return totals;
}

// Option sets group the colours or lofts of a club, which is sold under its own id.
std::string CatalogueIdOf(const ClubItem& club) {
  const auto set = ClubLogic::GetClubSet(&club);
  return set && !std::dynamic_pointer_cast<const ClubOptionSetDef>(set) ? set->id : club.id;
}
std::string NameOf(const ClubItem& club) {
  const auto set = ClubLogic::GetClubSet(&club);
  // Unlike CatalogueIdOf, this makes no exception for option sets: the name is that of the set
  // even where the id is the club's own.
  return set ? set->Name() : EquipmentDefRepository::GetEquipmentItemName(club.id);
}

bool IsRented(const std::string& catalogueId) {
  return std::ranges::any_of(RecordsOf(catalogueId), &ClubItem::isRental);
}
// One expired club is enough to make the whole set count as run out. An id that the player doesn't
// own gives false.
bool HasRunOut(const std::string& catalogueId) {
  return std::ranges::any_of(RecordsOf(catalogueId),
                             [](const ClubItem* club) { return club->isRental && club->isRentalExpired; });
}
void MarkExpired(const ClubItem& club) {
  for (ClubItem* record : RecordsOf(CatalogueIdOf(club))) record->isRentalExpired = true;
}
void MarkBought(const ClubItem& club) {
  std::ranges::for_each(RecordsOf(CatalogueIdOf(club)), PurchaseFlowLogic::EndRental);
}
}  // namespace RentalRules
