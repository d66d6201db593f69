#include "shop/catalogue/PurchaseFlowCommand.h"

#include "core/NotBuilt.h"
#include "core/strings/StringTable.h"
#include "ui/dialogs/ErrorDialogCommand.h"

Ref<PurchaseFlowCommand> PurchaseFlowCommand::Create(BaseCommand* parent, InAppSubPanel /*page*/) {
  return TypedBaseCommand::Create(parent);
}

Routine PurchaseFlowCommand::RunInternal() {
  NotBuilt("buying with credits and coins");
  result = Result::Cancelled;
  co_await Call(ErrorDialogCommand::Create(this, StringTable::GetString("MainMenu.NotAvailable"),
                                           StringTable::GetString("MainMenu.ComeBackLater")));
}
