#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "shop/StoreDeepLinks.h"
#include "shop/catalogue/PurchaseFlowLogic.h"

class PurchaseFlowBasePanel;
class PurchaseFlowPanel;
class SponsorshipPackOpeningCommand;
struct BaseEvent;
struct FeaturePurchase;
struct GearPurchaseEvent;
struct GetInventoryResponse;
struct ItemWrapper;
struct NavHandle;

// Spends the player's credits or coins for any screen. The features that sell something of their own are known by the
// class of the creator and get no page; everybody else gets the page of `PurchaseFlowLogic::selectedPage`.
// PurchaseFlowCommand.cpp has the ways in and out, PagePurchases.cpp what the pages buy and what follows it.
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
  using FlowPage = PurchaseFlowLogic::FlowPage;

  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  void Destroyed() override;

  // Without a page
  Routine BuyForFeature(FeaturePurchase purchase);
  Routine RefreshGame();
  Routine ReloadProfile();

  // The pages
  Routine RunPurchaseFlow();
  Routine ListenToPage();
  RoutineOf<bool> CheckBalance(std::int64_t price);
  void CreateHandle();
  void OnBackButton();
  void OnCurrency() {}  // keeps the header from opening a second flow
  Routine GoBack();
  Routine RunSaveAccountPrompt();
  Routine HandleTieredSpender();
  void SuspendCreator();
  void ResumeCreator();

  // What the pages buy
  Routine PurchaseConfirmation();
  Routine PurchaseItem();
  Routine FinishPurchase();
  Routine PurchaseRental();
  Routine PurchaseGift();
  Routine Refuse(std::string textKey);
  Routine EquipItem();
  Routine AutoEquipPurchasedItem(std::shared_ptr<const GetInventoryResponse> inventory);
  Routine LaunchEquipmentPanel();

  // Apparel packs
  void OnRavorerEventReceived(const BaseEvent& event);
  void OnGearPackPurchase(const GearPurchaseEvent& event);
  Routine OpenBoughtPacks();

  InAppSubPanel inAppSubPanel = InAppSubPanel::Credits;
  bool showsBalancesOnly = false;
  FlowPage page = FlowPage::None;
  std::shared_ptr<const ItemWrapper> wanted;  // what the page offers
  Ref<PurchaseFlowPanel> purchaseFlowPanel;
  Weak<PurchaseFlowBasePanel> activePanel;
  Ref<SponsorshipPackOpeningCommand> packOpeningCommand;
  std::shared_ptr<NavHandle> navHandle;
};
