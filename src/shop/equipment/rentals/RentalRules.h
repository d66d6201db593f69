#pragma once
#include <vector>

#include "shop/equipment/EquipmentItem.h"

struct ItemList;

// Finds the signed-in player's rented clubs that need a notice, and computes the prices to keep them.
namespace RentalRules {
enum class Mode { None, EquippedRentalsExpired, RentalNotEquipped, RentalExpiring, ExpiredDiscountedClubs };

Mode ChooseMode();  // the most urgent one, or None if it needs no notice for this player
std::vector<ClubItem> ClubsFor(Mode mode, const ItemList& storeItems);  // a set is represented by its first club
void NoteLastChances(const std::vector<ClubItem>& offered);             // so that each is offered only once

struct Totals {
  std::int32_t price = 0, discountedPrice = 0;
  bool hasDiscount = false;
};
Totals TotalsOf(const std::vector<ClubItem>& clubs);

// Return the id and name of the club's set if it is sold in one, otherwise of the club.
std::string CatalogueIdOf(const ClubItem& club);
std::string NameOf(const ClubItem& club);

// Read or update the player's clubs; a set's clubs always together.
bool IsRented(const std::string& catalogueId);   // also after the rental has expired
bool HasRunOut(const std::string& catalogueId);  // an expired rental can't be equipped until it is bought
void MarkExpired(const ClubItem& club);
void MarkBought(const ClubItem& club);
}  // namespace RentalRules
