/*
 * Sets the result to cancelled before it awaits `NotBuiltFeature`, so a finished run doesn't leave
 * the default `Failed` behind.
 */
#include "shop/catalogue/PurchaseFlowCommand.h"

#include "menu/links/NotBuiltFeature.h"

Ref<PurchaseFlowCommand> PurchaseFlowCommand::Create(BaseCommand* parent, InAppSubPanel /*page*/) {
  return TypedBaseCommand::Create(parent);
}

Routine PurchaseFlowCommand::RunInternal() {
  result = Result::Cancelled;
  co_await NotBuiltFeature(Ref<BaseCommand>(this), "buying with credits and coins");
}
