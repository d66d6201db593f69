#include "shop/store/checkout/CheckoutSteps.h"

#include "core/strings/StringTable.h"
#include "net/api/equipment/GetInventoryRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "player/PlayerLogic.h"
#include "shop/store/checkout/TopShopEquipCommand.h"
#include "ui/NoClickPanel.h"

namespace CheckoutSteps {
RoutineOf<bool> SendOrder(Ref<BaseCommand> flow, Ref<Request> request, std::string messageKey, std::string itemName) {
  const auto runner =
      ExecuteRequestCommand::Create(flow, request, StringTable::GetFormattedString(messageKey, itemName));
  co_await Call(runner);
  if (runner->result == ExecuteRequestCommand::Result::Success) co_return true;

  // Without an answer the order may have been carried out all the same.
  const bool isUnanswered = runner->result == ExecuteRequestCommand::Result::Canceled ||
                            request->transportError != Request::TransportError::None;
  if (isUnanswered) co_await ReloadBag(flow, OnFailure::StaySilent);
  co_return false;
}

Routine Refuse(Ref<BaseCommand> flow, std::string reasonKey) {
  using StringTable::GetString;
  co_await Call(ErrorDialogCommand::Create(flow, GetString("purchaseGenericErrorHeader"), GetString(reasonKey),
                                           GetString("panelCloseButtonText")));
}

RoutineOf<bool> ReloadBag(Ref<BaseCommand> flow, OnFailure onFailure) {
  const auto request = New<GetInventoryRequest>();
  const auto runner = ExecuteRequestCommand::Create(flow, request, StringTable::GetString("webrequest.getinventory"));
  runner->showFailureMessage = onFailure == OnFailure::Tell;
  co_await Call(runner);
  if (runner->result != ExecuteRequestCommand::Result::Success) co_return false;
  PlayerLogic::UpdatePlayerInventory(*request->response);
  co_return true;
}

Routine ShowReceipt(Ref<BaseCommand> flow, Ref<TopShopReceiptCommand> receipt, Weak<NoClickPanel> noClickPanel) {
  co_await Call(receipt);
  if (receipt->result != TopShopReceiptCommand::Result::Equipment) co_return;
  noClickPanel->Hide(true);
  co_await Call(TopShopEquipCommand::Create(flow, *receipt->shopData));
  noClickPanel->Hide(false);
}
}  // namespace CheckoutSteps
