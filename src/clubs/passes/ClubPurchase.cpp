#include "clubs/passes/ClubPurchase.h"

#include "core/strings/StringTable.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

using StringTable::GetString;

RoutineOf<bool> BuyForClub(Ref<BaseCommand> creator) {
  const auto flow = co_await Call(PurchaseFlowCommand::Create(creator));
  if (flow->reason == PurchaseFlowCommand::FailureReason::Credits) co_await TellOfMissingCredits(creator);
  co_return flow->result == PurchaseFlowCommand::Result::Success;
}

Routine TellOfMissingCredits(Ref<BaseCommand> creator) {
  co_await Call(ConfirmDialogCommand::CreateWithSingleButton(creator, GetString("Purchase.InsufficientCredits"),
                                                             GetString("Purchase.InsufficientCreditsText"),
                                                             GetString("continueTxt")));
}
