#pragma once
#include "core/terms/ItemCategory.h"
#include "shop/catalogue/ItemWrapper.h"
#include "shop/catalogue/PurchaseFlowLogic.h"

// The option that a page of the purchase flow buys, and its price. The page, the balance check and the payment all use
// this price.
namespace PurchaseRules {
using PurchaseFlowLogic::FlowPage;

// Returns the chosen colour or duration, or null. The option of a gifted level-up boost depends on the recipient's
// level.
const ItemGroupItem* FindChosenOption(const ItemWrapper& wanted, FlowPage page);
bool IsLevelUpGift(const ItemWrapper& wanted, FlowPage page);

ItemCurrency CurrencyOf(FlowPage page);
ItemRentalDuration RentalDurationOf(FlowPage page);
std::int32_t RegularPrice(const ItemWrapper& wanted, FlowPage page);  // per item, in the page's currency
std::int32_t PriceToPay(const ItemWrapper& wanted, FlowPage page);    // less for a club that the player has rented
std::int32_t LeastPrice(const ItemWrapper& wanted, FlowPage page);    // the least that the server may charge per item

// Returns 1 for an empty text, and nullopt if the text isn't a positive number or the total price would overflow.
std::optional<std::int32_t> ReadPackCount(std::string_view text, std::int32_t packPrice);
}  // namespace PurchaseRules
