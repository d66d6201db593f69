/*
 * Runs a purchase flow in one of two ways: a purchase handed over by a feature, without a page, or
 * a panel that sells an item or shows the balances. The Create functions store the settings, and
 * RunInternal picks the way by whether a feature purchase is present. The panel way listens for
 * clicks until the player leaves or a purchase succeeds, while the header's back button and the
 * tiered spender offer run beside it. The panel member can be null, so code that may run without
 * it checks first.
 */
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"

#include "account/care/SaveAccountPromptCommand.h"
#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "data/MultiLoader.h"
#include "menu/header/HeaderEntry.h"
#include "net/events/PlayerEvents.h"
#include "net/transport/Send.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "player/LoadProfileCommand.h"
#include "services/ErrorTrackingManager.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/catalogue/purchase/PurchaseFlowPanel.h"
#include "shop/catalogue/purchase/PurchasePage.h"
#include "shop/catalogue/purchase/ShortBalance.h"
#include "shop/gear/packs/BoughtPacks.h"
#include "shop/promotions/spender/TieredSpenderCommand.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "state/session/SessionLogic.h"
#include "ui/ClickListener.h"
#include "ui/PanelLogic.h"

Ref<PurchaseFlowCommand> PurchaseFlowCommand::Create(BaseCommand* parent, FeaturePurchase purchase) {
  const auto flow = TypedBaseCommand::Create(parent);
  flow->featurePurchase = std::move(purchase);
  return flow;
}

Ref<PurchaseFlowCommand> PurchaseFlowCommand::Create(BaseCommand* parent, InAppSubPanel subPanel) {
  const auto flow = TypedBaseCommand::Create(parent);
  flow->inAppSubPanel = subPanel;
  return flow;
}

// Sets the shared page selection, which outlives this command, so a later flow starts from it
// unless it is set again.
Ref<PurchaseFlowCommand> PurchaseFlowCommand::CreateForBalances(BaseCommand* parent, InAppSubPanel subPanel) {
  *PurchaseFlowLogic::selectedPage = FlowPage::Credits;
  return Create(parent, subPanel);
}

// The flag makes RunPurchaseFlow show a headline about the missing balance, worded for coins or
// for the other currency by the sub-panel.
Ref<PurchaseFlowCommand> PurchaseFlowCommand::CreateForShortBalance(BaseCommand* parent, InAppSubPanel subPanel) {
  const auto flow = CreateForBalances(parent, subPanel);
  flow->isBalanceShort = true;
  return flow;
}

Routine PurchaseFlowCommand::RunInternal() {
  // Must exist before the subscription below, because the event handler passes packs to it.
  packs = gameObject->Add<BoughtPacks>();
  RavorerRequestHandler::Instance().onEventReceived.Add(this, &PurchaseFlowCommand::OnRavorerEventReceived);
  co_await (featurePurchase ? BuyForFeature(*featurePurchase) : RunPurchaseFlow());
}

void PurchaseFlowCommand::OnSuspend() {
  if (purchaseFlowPanel) purchaseFlowPanel->Activate(false);
}
void PurchaseFlowCommand::OnResume() {
  if (purchaseFlowPanel) purchaseFlowPanel->Activate(true);
}

// Covers a flow that ends early, as through GoBack, before RunPurchaseFlow reaches its own
// cleanup.
void PurchaseFlowCommand::Destroyed() { PanelLogic::DestroyPanel(purchaseFlowPanel); }

// ---- Purchases without a page
Routine PurchaseFlowCommand::BuyForFeature(FeaturePurchase purchase) {
  using WhenShort = FeaturePurchase::WhenShort;
  if (purchase.waitsAFrame) co_await NextFrame();
  // Reports failure up front, so the early returns below need no report of their own. A successful
  // purchase calls report again with true, so the callback must cope with two calls.
  if (purchase.report) purchase.report(false);
  if (!purchase.request) co_return;

  const bool paysCoins = purchase.currency == ItemCurrency::Coins;
  const bool isShort = paysCoins ? PurchaseFlowLogic::DisplayCoinPurchase(purchase.price)
                                 : PurchaseFlowLogic::DisplayCreditPurchase(purchase.price);
  // SendsAnyway leaves the decision to the server. Fails stops without setting a reason, and
  // FailsWithReason sets one.
  if (isShort && purchase.whenShort != WhenShort::SendsAnyway) {
    if (purchase.whenShort == WhenShort::FailsWithReason) reason = FailureReason::Credits;
    co_return;
  }

  // The default proof is built from the price before the payment starts. A feature that supplies
  // its own proof keeps it.
  if (!purchase.wasCarriedOut) purchase.wasCarriedOut = Spending::HasPaid(purchase.price, purchase.currency);
  // When the purchase doesn't subtract, the amount is 0, though the check and the default proof
  // above used the full price. For a price of 50, Pay then gets 0.
  if (!co_await Spending::Pay(Ref<BaseCommand>(this), purchase.request,
                              {.amount = purchase.subtracts ? purchase.price : 0, .currency = purchase.currency},
                              {.message = purchase.progressText.value_or(""),
                               .showProgress = purchase.progressText.has_value(),
                               .wasCarriedOut = purchase.wasCarriedOut})) {
    co_return;
  }
  if (purchase.report) {
    purchase.report(true);
  } else {
    result = Result::Success;
  }
  // The order matters to callers: onPaid runs before the player update and the refresh,
  // onGameRefreshed after them. The latter also runs when refreshesGame is false.
  if (purchase.onPaid) purchase.onPaid();
  if (purchase.subtracts) PlayerLogic::PlayerUpdate();
  if (purchase.refreshesGame) co_await RefreshGame();
  if (purchase.onGameRefreshed) purchase.onGameRefreshed();
}

Routine PurchaseFlowCommand::RefreshGame() {
  co_await Call(LoadProfileCommand::CreateWithInventory(this));
  // Lives until the routine ends, so the progress display covers the polling too.
  const MultiLoader::Shown progress(this, StringTable::GetString("rentalNotice.Remove"));
  co_await PollGameServerEventsCommand::FetchBriefly();
}

void PurchaseFlowCommand::OnRavorerEventReceived(const BaseEvent& event) {
  const auto* soldPacks = event.As<GearPurchaseEvent>();
  if (!soldPacks && !event.As<GearItemPurchaseEvent>()) return;
  ErrorTrackingManager::LeaveEventBreadcrumb("PurchaseFlowCommand.OnRavorerEventReceived", event);
  // Pack events are stored for the item selected at this moment; single item events just leave the
  // breadcrumb.
  if (soldPacks) packs->Take(*soldPacks, ZazUrazLogic::selectedItem->get());
}

// ---- Pages and balances
Routine PurchaseFlowCommand::RunPurchaseFlow() {
  purchaseFlowPanel = CreatePurchaseFlowPanel();
  CreateHandle();
  // Without a page, or if the page declines to open, the flow falls back to the credits page. The
  // outcome also decides whose click listener is used.
  const bool isSelling = page && page->Open(this, purchaseFlowPanel);
  if (!isSelling) purchaseFlowPanel->Init(FlowPage::Credits);
  if (isBalanceShort) purchaseFlowPanel->ShowReason(ShortBalance::Headline(inAppSubPanel == InAppSubPanel::Coins));
  // Started rather than awaited, so that the player can use the panel while the offer loads.
  StartRoutine(HandleTieredSpender());
  co_await RunWithSuspend(ListenToPage(isSelling));
  PanelLogic::DestroyPanel(purchaseFlowPanel);
}

Routine PurchaseFlowCommand::ListenToPage(bool isSelling) {
  for (;;) {
    // A new listener each time drops extra clicks, so that a double click can't buy twice.
    const auto clicks = isSelling ? page->CreateClickListener() : purchaseFlowPanel->CreateClickListener();
    const auto clicked = co_await clicks->NextOrBack();
    const std::string name = clicked ? clicked->name : "";
    if (name == ApplicationEventManager::AndroidBackKeyName || name == "Button_Dynamic_Cancel") {
      cancel.Raise();
      co_return;
    }
    if (name == "ButtonSeeGoals") co_return ShortBalance::LeaveForGoals();
    // Confirm ends the flow without raising cancel, unlike back, the cancel button and a completed
    // purchase.
    if (name == "Button_Dynamic_Confirm") co_return;
    // Buy runs only for the purchase button. If it returns false, or another button was clicked,
    // the loop listens again and the panel stays open.
    if (name != "Button_Dynamic_Purchase" || !co_await page->Buy()) continue;
    cancel.Raise();
    co_return;
  }
}

void PurchaseFlowCommand::CreateHandle() {
  navHandle = HeaderCommand::TemplateCurrency();
  navHandle->Init("", HeaderMode::Sub, ColorLogic::MidToneGrey);
  navHandle->onBackButton.Add(this, &PurchaseFlowCommand::OnBackButton);
  navHandle->onSoftCurrency.Add(this, &PurchaseFlowCommand::OnCurrency);
  navHandle->onHardCurrency.Add(this, &PurchaseFlowCommand::OnCurrency);
  HeaderEntry::Show(this, navHandle);
}

void PurchaseFlowCommand::OnBackButton() {
  // Removed first, so that a second press can't start GoBack again while the account prompt is
  // open.
  navHandle->onBackButton.Remove(this, &PurchaseFlowCommand::OnBackButton);
  StartRoutine(GoBack());
}

Routine PurchaseFlowCommand::GoBack() {
  // The parent is resumed before the prompt, which suspends and resumes it itself when it is
  // shown.
  ResumeMany({Parent()});
  co_await RunSaveAccountPrompt();
  Exit();
}

Routine PurchaseFlowCommand::RunSaveAccountPrompt() {
  const auto& prompt = MobileConfigRepository::Vars().saveAccountPrompt;
  if (!PlayerLogic::UnBindedPlayer() || !prompt || !prompt->displayAfterCreditPurchase) co_return;
  // Hides the header during the prompt and remembers its mode. The steps after the call undo this
  // one and the two suspensions, so a new early return in between would leave the screen hidden.
  const HeaderMode mode = std::exchange(navHandle->mode, HeaderMode::Hide);
  HeaderCommand::Create(nullptr)->UpdateHandle(navHandle);
  OnSuspend();
  SuspendMany({Parent()});
  co_await Call(Own(SaveAccountPromptCommand::Create(nullptr, SaveAccountPromptCommand::DialogVariation::Default)));
  OnResume();
  ResumeMany({Parent()});
  navHandle->mode = mode;
  HeaderCommand::Create(nullptr)->UpdateHandle(navHandle);
}

Routine PurchaseFlowCommand::HandleTieredSpender() {
  if (!SessionLogic::HasRunningTieredSpenderEvent()) co_return;
  const auto spender = TieredSpenderCommand::Create(this);
  spender->Run();
  const TieredSpenderModel model = co_await spender->WaitUpdate();
  spender->Destroy();
  if (spender->result == TieredSpenderCommand::Result::Cancel) co_return;
  // The player may have closed the panel while the offer was loading, so it is checked again here.
  if (model.IsValid() && purchaseFlowPanel) purchaseFlowPanel->InitTieredSpender(model);
}
