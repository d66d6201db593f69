#include "shop/store/checkout/CheckoutSteps.h"

#include "core/strings/StringTable.h"
#include "net/errors/ErrorDialogCommand.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/purchase/ShortBalance.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/checkout/TopShopEquipCommand.h"
#include "ui/Covered.h"
#include "ui/NoClickPanel.h"

namespace CheckoutSteps {
RoutineOf<bool> SendOrder(Ref<BaseCommand> flow, Ref<Request> request, std::string messageKey, std::string itemName,
                          Spending::Proof wasCarriedOut, Spending::Price price) {
  co_return co_await Spending::Pay(
      flow, request, price,
      {.message = StringTable::GetFormattedString(messageKey, itemName), .wasCarriedOut = std::move(wasCarriedOut)});
}

RoutineOf<bool> CheckBalance(Ref<BaseCommand> flow, ShopOption chosen, CheckoutAisle aisle) {
  if (TopShopLogic::CanAfford(chosen, aisle)) co_return true;
  co_await ShortBalance::Tell(flow, chosen.item->IsCoinItem());
  co_return false;
}

Routine Refuse(Ref<BaseCommand> flow, std::string reasonKey) {
  using StringTable::GetString;
  co_await Call(ErrorDialogCommand::Create(flow, GetString("purchaseGenericErrorHeader"), GetString(reasonKey),
                                           GetString("panelCloseButtonText")));
}

Routine ShowReceipt(Ref<BaseCommand> flow, Ref<TopShopReceiptCommand> receipt, Weak<NoClickPanel> noClickPanel) {
  co_await Call(receipt);
  if (receipt->result != TopShopReceiptCommand::Result::Equipment) co_return;
  const Covered below{noClickPanel};
  co_await Call(TopShopEquipCommand::Create(flow, *receipt->shopData));
}
}  // namespace CheckoutSteps
