#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "shop/StoreDeepLinks.h"
#include "shop/catalogue/PurchaseFlowLogic.h"
#include "shop/catalogue/purchase/FeaturePurchase.h"

class BoughtPacks;
class PurchaseFlowPanel;
class PurchasePage;
struct BaseEvent;
struct NavHandle;

// Spends the player's credits or coins for a feature that says what it wants, or shows the balances.
class PurchaseFlowCommand final : public TypedBaseCommand<PurchaseFlowCommand> {
 public:
  using InAppSubPanel = ::InAppSubPanel;
  enum class Result { Failed, Success, Cancelled };
  enum class FailureReason { None, Credits };  // the balance was short, also that of coins
  enum class InGameShortCut { None, Equipment };

  static Ref<PurchaseFlowCommand> Create(BaseCommand* parent, FeaturePurchase purchase);
  static Ref<PurchaseFlowCommand> CreateForBalances(BaseCommand* parent, InAppSubPanel subPanel);
  // For who can't pay what they have chosen: the balances say first that there is too little.
  static Ref<PurchaseFlowCommand> CreateForShortBalance(BaseCommand* parent, InAppSubPanel subPanel);
  static Ref<PurchaseFlowCommand> Create(BaseCommand* parent, InAppSubPanel subPanel);
  Ref<PurchasePage> page;  // on which a store sells; absent: the balances show
  InAppSubPanel inAppSubPanel = InAppSubPanel::Credits;

  Event<void()> cancel;                  // a page was cancelled, or its purchase has ended
  Event<void(bool)> equipPurchasedItem;  // the equipment screen opens after a purchase, and closes
  // Several flows set these two, and nothing reads them: the prompt comes, and hides who opened this, all the same.
  bool enableSaveAccountPrompt = true, disableParentOnSaveAccountPrompt = true;

  Result result = Result::Failed;
  FailureReason reason = FailureReason::None;
  InGameShortCut shortcut = InGameShortCut::None;

 private:
  using FlowPage = PurchaseFlowLogic::FlowPage;

  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  void Destroyed() override;
  void OnRavorerEventReceived(const BaseEvent& event);

  // Without a page
  Routine BuyForFeature(FeaturePurchase purchase);
  Routine RefreshGame();

  // With a page, or the balances
  Routine RunPurchaseFlow();
  Routine ListenToPage(bool isSelling);
  void CreateHandle();
  void OnBackButton();
  void OnCurrency() {}  // keeps the header from opening a second flow
  Routine GoBack();
  Routine RunSaveAccountPrompt();
  Routine HandleTieredSpender();

  bool isBalanceShort = false;
  std::optional<FeaturePurchase> featurePurchase;
  Ref<PurchaseFlowPanel> purchaseFlowPanel;
  Ref<BoughtPacks> packs;
  std::shared_ptr<NavHandle> navHandle;
};
