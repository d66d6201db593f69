#pragma once
#include "shop/catalogue/ShopOption.h"
#include "shop/catalogue/purchase/Spending.h"
#include "shop/store/checkout/TopShopReceiptCommand.h"

class NoClickPanel;
class Request;

// What buying, renting and giving have in common. The commands of each step run under `flow`.
namespace CheckoutSteps {
// The message is filled with the item's name. Orders of the store need a proof.
RoutineOf<bool> SendOrder(Ref<BaseCommand> flow, Ref<Request> request, std::string messageKey, std::string itemName,
                          Spending::Proof wasCarriedOut = {}, Spending::Price price = {});
RoutineOf<bool> CheckBalance(Ref<BaseCommand> flow, ShopOption chosen, CheckoutAisle aisle);  // tells who can't pay it
Routine Refuse(Ref<BaseCommand> flow, std::string reasonKey);
// Runs the receipt, and then the equipment screen when the new item found no place by itself.
Routine ShowReceipt(Ref<BaseCommand> flow, Ref<TopShopReceiptCommand> receipt, Weak<NoClickPanel> noClickPanel);
}  // namespace CheckoutSteps
