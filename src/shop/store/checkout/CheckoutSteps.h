#pragma once
#include "shop/catalogue/ShopOption.h"
#include "shop/catalogue/purchase/Spending.h"
#include "shop/store/checkout/TopShopReceiptCommand.h"

class NoClickPanel;
class Request;

// Steps shared by buying, renting and giving. Their commands run as children of `flow`.
namespace CheckoutSteps {
// The item's name is inserted into the message. Orders to the store need `wasCarriedOut`.
RoutineOf<bool> SendOrder(Ref<BaseCommand> flow, Ref<Request> request, std::string messageKey, std::string itemName,
                          Spending::Proof wasCarriedOut = {}, Spending::Price price = {});
RoutineOf<bool> CheckBalance(Ref<BaseCommand> flow, ShopOption chosen, CheckoutAisle aisle);  // reports a low balance
Routine Refuse(Ref<BaseCommand> flow, std::string reasonKey);
// Runs the receipt, then the equipment screen if the player has to place the new item by hand.
Routine ShowReceipt(Ref<BaseCommand> flow, Ref<TopShopReceiptCommand> receipt, Weak<NoClickPanel> noClickPanel);
}  // namespace CheckoutSteps
