#pragma once
#include <cstdint>
#include <optional>

#include "state/player/PlayerWide.h"

struct ClubItem;
struct Item;

// The page on which the purchase flow opens, and what a rented club costs to keep.
namespace PurchaseFlowLogic {
// `Credits` only shows the balances, because credits and coins aren't sold.
enum class FlowPage { None, Purchase, Credits, Gifting, Rental, CoinRental, Confirmation };
inline PlayerWide<FlowPage> selectedPage;

inline PlayerWide<std::int32_t> rentalPurchaseDiscount;         // percent
inline PlayerWide<std::int32_t> rentalPurchaseDiscountSeconds;  // how long the discount lasts after a rental
void UpdateRentalDiscounts(std::optional<std::int32_t> percent, std::optional<std::int32_t> seconds);

// Whether the player's balance is below the cost.
bool DisplayCreditPurchase(std::int64_t cost);
bool DisplayCoinPurchase(std::int64_t cost);

std::int32_t GetDiscountedPrice(std::int32_t price);
std::int32_t GetNonRentalClubPrice(const ClubItem& club);  // of the whole set, if the club belongs to one
std::int32_t GetRentalClubPrice(const ClubItem& club);

// Returns the player's club for a catalogue item, or the first club of its set if the player rents the set. The
// pointers are valid until the inventory is reloaded.
ClubItem* FindPlayersClub(const Item& item);
ClubItem* FindDiscountedClub(const Item& item);  // null without a discount for having rented the club
void EndRental(ClubItem* club);                  // call when the club is bought; may be null

// Whether `price` includes the discount after a rental, which runs out and doesn't apply to gifts.
bool IsLoweredByRental(const Item& item);
std::int32_t GetFullPrice(const Item& item);
// The price to keep a rented item; empty without a discount, or if a sale is cheaper.
std::optional<std::int32_t> FindPriceToKeep(const Item& item);
}  // namespace PurchaseFlowLogic
