#pragma once
#include <vector>

#include "shop/equipment/EquipmentItem.h"

struct ItemList;

// Which of the signed-in player's rented clubs need a word, and what keeping them costs.
namespace RentalRules {
enum class Mode { None, EquippedRentalsExpired, RentalNotEquipped, RentalExpiring, ExpiredDiscountedClubs };

Mode ChooseMode();  // the most urgent; None also when it has nothing to show to this player
std::vector<ClubItem> ClubsFor(Mode mode, const ItemList& storeItems);  // a set once, by its first club
void NoteLastChances(const std::vector<ClubItem>& offered);             // which `ExpiredDiscountedClubs` has once each

struct Totals {
  std::int32_t price = 0, discountedPrice = 0;
  bool hasDiscount = false;
};
Totals TotalsOf(const std::vector<ClubItem>& clubs);

// Of its set, where it is sold with others.
std::string CatalogueIdOf(const ClubItem& club);
std::string NameOf(const ClubItem& club);

// The player's own record, for every club of its set.
bool IsRented(const std::string& catalogueId);   // also when the time is over
bool HasRunOut(const std::string& catalogueId);  // It can't be put into the bag until it is bought.
void MarkExpired(const ClubItem& club);
void MarkBought(const ClubItem& club);
}  // namespace RentalRules
