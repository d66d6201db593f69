/*
 * Works out what a player pays to keep a rented club, and whether their balance falls short of a
 * cost. For a catalogue item, the player's own club is looked up first, then its price or that of
 * its set is lowered by the shared percentage, and the outcome counts only if it beats the item's
 * full price. `UpdateRentalDiscounts` sets that percentage, so prices worked out earlier don't
 * reflect a later update.
 */
#include "shop/catalogue/PurchaseFlowLogic.h"

#include <algorithm>

#include "engine/data/FindFirst.h"
#include "shop/catalogue/Item.h"
#include "shop/equipment/ClubLogic.h"
#include "shop/equipment/ClubSetDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "state/player/PlayerLogic.h"

namespace PurchaseFlowLogic {
void UpdateRentalDiscounts(std::optional<std::int32_t> percent, std::optional<std::int32_t> seconds) {
  // An empty argument keeps the stored value, so either setting can be updated alone.
  if (percent) *rentalPurchaseDiscount = *percent;
  if (seconds) *rentalPurchaseDiscountSeconds = *seconds;
}

bool DisplayCreditPurchase(std::int64_t cost) {
  const auto& player = PlayerLogic::CurrentPlayer();
  // No player counts as too few credits, while a balance equal to the cost is enough.
  return !player || player->credits < cost;
}

bool DisplayCoinPurchase(std::int64_t cost) { return !PlayerLogic::HasEnoughCoins(cost); }

std::int32_t GetDiscountedPrice(std::int32_t price) {
  // The product is widened to 64 bits so that it can't overflow. The discount is rounded down: 15
  // percent of 999 is 149, which leaves 850.
  return std::int32_t(price - std::int64_t(price) * *rentalPurchaseDiscount / 100);
}

std::int32_t GetNonRentalClubPrice(const ClubItem& club) {
  if (const auto set = ClubLogic::GetClubSet(&club)) return set->zazUrazData.price;
  const auto definition = EquipmentDefRepository::Find(club.id);
  return definition ? definition->zazUrazData.price : 0;
}

std::int32_t GetRentalClubPrice(const ClubItem& club) {
  const std::int32_t price = GetNonRentalClubPrice(club);
  return club.HasRentalDiscount() ? GetDiscountedPrice(price) : price;
}

ClubItem* FindPlayersClub(const Item& item) {
  const auto& player = PlayerLogic::CurrentPlayer();
  if (!player) return nullptr;
  const auto find = [&](const std::string& id) { return FindFirst(player->clubItems, &ClubItem::id, id); };
  if (ClubItem* club = find(item.gameObjectId)) return club;
  // The set's first item only supplies an id; the club returned is the one in the player's own
  // inventory.
  const ClubItem* first = ClubLogic::IsClubSetRented(item.name) ? ClubLogic::GetFirstRentalSetItem(item.name) : nullptr;
  return first ? find(first->id) : nullptr;
}

ClubItem* FindDiscountedClub(const Item& item) {
  ClubItem* club = FindPlayersClub(item);
  return club && club->HasRentalDiscount() ? club : nullptr;
}

void EndRental(ClubItem* club) {
  if (!club) return;
  club->isRental = false;
  club->isRentalExpired = true;
}

bool IsLoweredByRental(const Item& item) {
  return item.discount && item.discount->activationEvent == Discount::ActivationEvent::PostRentalDiscount;
}
// With a rental discount, `price` is already lowered, so `priceRetail` is the full one.
std::int32_t GetFullPrice(const Item& item) { return IsLoweredByRental(item) ? item.priceRetail : item.price; }

std::optional<std::int32_t> FindPriceToKeep(const Item& item) {
  const ClubItem* club = item.IsCoinItem() ? nullptr : FindDiscountedClub(item);
  if (!club) return std::nullopt;
  const std::int32_t price = GetRentalClubPrice(*club);
  return price < GetFullPrice(item) ? std::optional(price) : std::nullopt;
}
}  // namespace PurchaseFlowLogic
