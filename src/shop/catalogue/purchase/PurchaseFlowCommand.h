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

// Buys an item for a feature or on a store's page, or shows the player's balances.
class PurchaseFlowCommand final : public TypedBaseCommand<PurchaseFlowCommand> {
 public:
  using InAppSubPanel = ::InAppSubPanel;
  enum class Result { Failed, Success, Cancelled };
  enum class FailureReason { None, Credits };  // `Credits`: the balance of credits or coins is too low
  enum class InGameShortCut { None, Equipment };

  static Ref<PurchaseFlowCommand> Create(BaseCommand* parent, FeaturePurchase purchase);
  static Ref<PurchaseFlowCommand> CreateForBalances(BaseCommand* parent, InAppSubPanel subPanel);
  // Shows the balances under a headline that says that they are too low.
  static Ref<PurchaseFlowCommand> CreateForShortBalance(BaseCommand* parent, InAppSubPanel subPanel);
  static Ref<PurchaseFlowCommand> Create(BaseCommand* parent, InAppSubPanel subPanel);
  Ref<PurchasePage> page;  // a store's page; null: shows the balances
  InAppSubPanel inAppSubPanel = InAppSubPanel::Credits;

  Event<void()> cancel;                  // a page was cancelled, or its purchase has ended
  Event<void(bool)> equipPurchasedItem;  // the equipment screen was opened (true) or closed after a purchase
  // Callers set these two flags, but nothing reads them.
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

  // Purchases without a page
  Routine BuyForFeature(FeaturePurchase purchase);
  Routine RefreshGame();

  // Pages and balances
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
