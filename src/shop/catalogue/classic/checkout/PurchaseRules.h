#pragma once
#include "core/terms/ItemCategory.h"
#include "shop/catalogue/ItemWrapper.h"
#include "shop/catalogue/PurchaseFlowLogic.h"

// What a page of the purchase flow really buys, and what that costs. The page shows this price, the flow checks it, and
// the same one is taken off the balance.
namespace PurchaseRules {
using PurchaseFlowLogic::FlowPage;

// The colour or duration that is meant, or none. That of a level-up boost as a gift depends on who gets it.
const ItemGroupItem* FindChosenOption(const ItemWrapper& wanted, FlowPage page);
bool IsLevelUpGift(const ItemWrapper& wanted, FlowPage page);

ItemCurrency CurrencyOf(FlowPage page);
ItemRentalDuration RentalDurationOf(FlowPage page);
std::int32_t RegularPrice(const ItemWrapper& wanted, FlowPage page);  // of one, in the page's currency
std::int32_t PriceToPay(const ItemWrapper& wanted, FlowPage page);    // less for a club that the player has rented
std::int32_t LeastPrice(const ItemWrapper& wanted, FlowPage page);    // that the server may take for one

// An empty text is one pack. Nothing for what is no number from 1, or when the total would be too large.
std::optional<std::int32_t> ReadPackCount(std::string_view text, std::int32_t packPrice);
}  // namespace PurchaseRules
