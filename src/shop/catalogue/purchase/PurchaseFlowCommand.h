#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "shop/StoreDeepLinks.h"
#include "shop/catalogue/PurchaseFlowLogic.h"

// Spends the player's credits or coins for any screen. The features that sell something of their own are known by the
// class of the creator and get no page; everybody else gets the page of `PurchaseFlowLogic::selectedPage`.
class PurchaseFlowCommand final : public TypedBaseCommand<PurchaseFlowCommand> {
 public:
  using InAppSubPanel = ::InAppSubPanel;
  enum class Result { Failed, Success, Cancelled };
  enum class FailureReason { None, Credits };  // the balance was short, also that of coins
  enum class InGameShortCut { None, Equipment };

  static Ref<PurchaseFlowCommand> Create(BaseCommand* parent, InAppSubPanel subPanel = InAppSubPanel::Credits);
  // Selects the page `Credits` first: the flow shows the balances and sells nothing.
  static Ref<PurchaseFlowCommand> CreateForBalances(BaseCommand* parent, InAppSubPanel subPanel);

  Event<void()> cancel;                  // a page was cancelled, or its purchase has ended
  Event<void(bool)> equipPurchasedItem;  // the equipment screen opens after a purchase, and closes
  bool enableSaveAccountPrompt = true, disableParentOnSaveAccountPrompt = true;

  Result result = Result::Failed;
  FailureReason reason = FailureReason::None;
  InGameShortCut shortcut = InGameShortCut::None;

 private:
  Routine RunInternal() override;
};
