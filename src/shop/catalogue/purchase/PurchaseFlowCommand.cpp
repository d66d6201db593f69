#include "shop/catalogue/purchase/PurchaseFlowCommand.h"

#include "menu/links/NotBuiltFeature.h"

Ref<PurchaseFlowCommand> PurchaseFlowCommand::Create(BaseCommand* parent, InAppSubPanel /*subPanel*/) {
  return TypedBaseCommand::Create(parent);
}

Ref<PurchaseFlowCommand> PurchaseFlowCommand::CreateForBalances(BaseCommand* parent, InAppSubPanel subPanel) {
  *PurchaseFlowLogic::selectedPage = PurchaseFlowLogic::FlowPage::Credits;
  return Create(parent, subPanel);
}

Routine PurchaseFlowCommand::RunInternal() {
  result = Result::Cancelled;
  co_await NotBuiltFeature(Ref<BaseCommand>(this), "catalogue: buying with credits and coins");
}
