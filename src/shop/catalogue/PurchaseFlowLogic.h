#pragma once
#include <cstdint>
#include <optional>

#include "state/player/PlayerWide.h"

struct ClubItem;
struct Item;

// The page on which the purchase flow opens, and what a rented club costs to keep.
namespace PurchaseFlowLogic {
// `Credits` shows the balances and no page: nothing sells credits or coins.
enum class FlowPage { None, Purchase, Credits, Gifting, Rental, CoinRental, Confirmation };
inline PlayerWide<FlowPage> selectedPage;

inline PlayerWide<std::int32_t> rentalPurchaseDiscount;         // percent
inline PlayerWide<std::int32_t> rentalPurchaseDiscountSeconds;  // that it lasts after the rental has run out
void UpdateRentalDiscounts(std::optional<std::int32_t> percent, std::optional<std::int32_t> seconds);

// Whether the player's balance is below the cost.
bool DisplayCreditPurchase(std::int64_t cost);
bool DisplayCoinPurchase(std::int64_t cost);

std::int32_t GetDiscountedPrice(std::int32_t price);
std::int32_t GetNonRentalClubPrice(const ClubItem& club);  // of its whole set, when it has one
std::int32_t GetRentalClubPrice(const ClubItem& club);

// The player's club for an item of the catalogue, or the first club of its set when they rent that. What these answer
// lasts until the inventory is loaded again.
ClubItem* FindPlayersClub(const Item& item);
ClubItem* FindDiscountedClub(const Item& item);  // only while buying it is cheaper for having rented it
void EndRental(ClubItem* club);                  // the player has bought it; there may be none

// The store takes the discount after a rental off the item's price, but that discount runs out, and isn't for gifts.
bool IsLoweredByRental(const Item& item);
std::int32_t GetFullPrice(const Item& item);
// What it costs to keep a rented item; nothing without a discount, or when a sale is the better offer.
std::optional<std::int32_t> FindPriceToKeep(const Item& item);
}  // namespace PurchaseFlowLogic
