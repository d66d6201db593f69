#pragma once
#include "shop/catalogue/ShopOption.h"
#include "shop/store/checkout/TopShopReceiptCommand.h"

class NoClickPanel;
class Request;

// What buying, renting and giving have in common. The commands of each step run under `flow`.
namespace CheckoutSteps {
// Sends what spends, and never again by itself. The message is filled with the item's name.
RoutineOf<bool> SendOrder(Ref<BaseCommand> flow, Ref<Request> request, std::string messageKey, std::string itemName);
// Says so when the player can't pay it.
Routine TellOfShortBalance(Ref<BaseCommand> flow, bool isInCoins);
RoutineOf<bool> CheckBalance(Ref<BaseCommand> flow, ShopOption chosen, CheckoutAisle aisle);
Routine Refuse(Ref<BaseCommand> flow, std::string reasonKey);
// Runs the receipt, and then the equipment screen when the new item found no place by itself.
Routine ShowReceipt(Ref<BaseCommand> flow, Ref<TopShopReceiptCommand> receipt, Weak<NoClickPanel> noClickPanel);
}  // namespace CheckoutSteps
