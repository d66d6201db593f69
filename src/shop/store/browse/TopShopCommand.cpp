/*
 * Runs the store as one command: OnRun builds the panel and the components that share it, then
 * starts two routines side by side. EnterShop fills the first page and then loops over clicks,
 * handing them to the pages, the listing, the comparison or the links. FollowOffers renews the
 * page when offers run out. The input lock, cardCommand and isLeaving keep the two apart: loading
 * holds the lock, and locking closes an open card. ClearHandle removes the header entry before the
 * exit, while LeaveFor exits at once.
 */
#include "shop/store/browse/TopShopCommand.h"

#include "account/care/SaveAccountPromptCommand.h"
#include "core/commands/InputLock.h"
#include "core/text/DateTimeHelper.h"
#include "menu/header/HeaderEntry.h"
#include "net/api/inventory/GetSingleInventoryIdsRequest.h"
#include "net/transport/ReloadPlayer.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "services/EventLogic.h"
#include "shop/catalogue/Item.h"
#include "shop/promotions/spender/TieredSpenderHomeCommand.h"
#include "shop/promotions/spender/TieredSpenderWidgets.h"
#include "shop/store/TopShopData.h"
#include "shop/store/browse/TopShopComparison.h"
#include "shop/store/browse/TopShopLinks.h"
#include "shop/store/browse/TopShopListing.h"
#include "shop/store/browse/TopShopMainPanel.h"
#include "shop/store/browse/TopShopOffersPage.h"
#include "shop/store/browse/TopShopPages.h"
#include "shop/store/browse/TopShopTabs.h"
#include "shop/store/card/TopShopDetailCardCommand.h"
#include "shop/store/offers/TopShopMyOffersPanel.h"
#include "shop/store/tiles/TopShopBundleCardEntry.h"
#include "shop/store/tiles/TopShopItemEntry.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/tours/FTEMessageCommand.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"

// CreateFor drops the link when it opens the Apparel tab or the pending promotion, so the way back
// is copied here, whichever branch was taken.
Ref<TopShopCommand> TopShopCommand::Create(BaseCommand* parent, const ZazUrazDeepLink& link) {
  const auto command = CreateFor(parent, link);
  command->shopDeepLink.back = link.back;
  return command;
}
Ref<TopShopCommand> TopShopCommand::CreateFor(BaseCommand* parent, const ZazUrazDeepLink& link) {
  // The Apparel target wins over whatever the link itself holds.
  if (*ZazUrazLogic::deepLink == ZazUrazLogic::DeepLink::Apparel) return Create(parent, TopShopDeepLink::Apparel);
  // If a plain link has a special target, that target is stored as the pending promotion.
  const auto& pending = *ZazUrazLogic::deepLinkedPromoAsset;
  // A link that names a tab, an id or an object is followed as it is, even if a promotion is
  // pending.
  const bool isPlain = link.startLink == TopShopDeepLink::None && !link.id && link.gameObjectId.empty();
  // This overload also sets deepLinkedFlow, so FillShop opens the promotion instead of following
  // shopDeepLink. The tab still reaches the pages as their first section.
  if (isPlain && pending) return Create(parent, TopShopDeepLink::Clubs);
  const auto command = Create(parent);
  command->shopDeepLink = link;
  return command;
}
Ref<TopShopCommand> TopShopCommand::Create(BaseCommand* parent, TopShopDeepLink tab) {
  const auto command = Create(parent, /*deepLinkedFlow=*/true);
  command->shopDeepLink.startLink = tab;
  return command;
}
Ref<TopShopCommand> TopShopCommand::Create(BaseCommand* parent, bool deepLinkedFlow) {
  const auto command = Create(parent);
  command->deepLinkedFlow = deepLinkedFlow;
  return command;
}

// The order follows the Init calls: each component is handed those it works with, so they have to
// be created before it. The panel and shopData come before them all.
void TopShopCommand::OnRun() {
  shopData = std::make_shared<TopShopData>();
  // Has to run before CreateHandle, which adds the locator to the header only if it exists by
  // then.
  HandleTieredSpender();
  CreateHandle();
  mainPanel = OwnPanel(this, CreateTopShopMainPanel());
  mainPanel->Init();
  click = mainPanel->CreateClickListener();
  comparison = gameObject->Add<TopShopComparison>();
  comparison->Init(mainPanel);
  listing = gameObject->Add<TopShopListing>();
  listing->Init(this, mainPanel, comparison, shopData);
  offers = gameObject->Add<TopShopOffersPage>();
  offers->Init(this, mainPanel, listing);
  pages = gameObject->Add<TopShopPages>();
  pages->Init(this, mainPanel, comparison, listing, offers);
  pages->section = shopDeepLink.startLink;
  links = gameObject->Add<TopShopLinks>();
  links->Init(this, mainPanel, pages, listing);
  SaveAccountPromptCommand::OnSaveAccountDisplay->Add(this, [this](bool isShown) { pages->HideContent(isShown); });
  StartRoutine(EnterShop());
  StartRoutine(FollowOffers());
}

void TopShopCommand::Destroyed() {
  // The listener is null if the command is destroyed before it has run.
  if (click) click->DisableDeviceKeys();
  *ZazUrazLogic::selectedMenuBrand = ZazUrazDeepLink::Brand::None;
}

// Locking closes the card and stops a renewal, so neither overlaps with a page that is being
// loaded. The card is taken out of cardCommand before it is destroyed, which is how ShowDetails
// notices that it was closed from here.
void TopShopCommand::SetLockInputInternal(bool isLocked) {
  if (isLocked && cardCommand) std::exchange(cardCommand, nullptr)->Destroy();
  if (isLocked) listing->StopRenewal();
  click->EnableAllColliders(!isLocked);
}

void TopShopCommand::HandleTieredSpender() {
  // Without a running event the bar and its locator stay null, and their users check for that.
  if (!SessionLogic::HasRunningTieredSpenderEvent()) return;
  // Created among the panels, because the bar receives touches only on their layer.
  tieredSpenderLocator = Own(GameObject::Create("Locator", PanelParent(PanelRoot::BaseWidth)));
  tieredSpenderLocator->SetActive(false);
  tieredSpenderLocator->Add<Widget>()->SetSize(300, 64);
  tieredSpenderProgressBarWidgetCommand = TieredSpenderProgressBarWidgetCommand::Create(this);
  tieredSpenderProgressBarWidgetCommand->anchor = tieredSpenderLocator;
  tieredSpenderProgressBarWidgetCommand->Run();
}
Routine TopShopCommand::HandleTieredSpenderProgressBarWidgetClick() {
  // The panels stay covered until the home screen has finished, because this object lives as long
  // as the routine.
  const Covered below{mainPanel, offers->Panel()};
  co_await Call(TieredSpenderHomeCommand::Create(this));
}

void TopShopCommand::CreateHandle() {
  navHandle = HeaderCommand::TemplateAllVisible();
  navHandle->Init("ZazUraz.ZazUrazButton", HeaderMode::Sub, ColorLogic::ProfileHeader);
  navHandle->onBackButton.Add(this, &TopShopCommand::OnBackButton);
  navHandle->forceFullAnimation = true;
  if (tieredSpenderLocator) {
    navHandle->widgets.push_back({tieredSpenderLocator, "TieredSpenderProgressBarWidget_Locator"});
  }
  HeaderEntry::Show(this, navHandle);
  navHandle->onCountryClubButton.Add(this, &TopShopCommand::PushCCButton);
}
void TopShopCommand::OnBackButton() { StartRoutine(ClearHandle()); }
// Clearing navHandle here means that a later ClearHandle finds no entry and goes straight to the
// exit.
void TopShopCommand::PushCCButton() { HeaderEntry::Remove(std::exchange(navHandle, nullptr)); }

void TopShopCommand::OpenBalances() {
  // There is no entry any more once the store is leaving or the clubs button has been pushed.
  if (navHandle) navHandle->onHardCurrency.Raise();
}

// Both fields are set before Exit, so that a caller waiting for the store finds them filled in.
void TopShopCommand::LeaveFor(const DeepLinkPtr& link) {
  result = Result::DeepLink;
  resultLink = link;
  Exit();
}

// If the store is already leaving, ClearHandle returns at once, and the exit of the first call
// then reports this result.
void TopShopCommand::JoinCountryClub() {
  result = Result::CountryClub;
  StartRoutine(ClearHandle());
}

// A second call would end the store while the header is still taking its entry away.
Routine TopShopCommand::ClearHandle() {
  if (std::exchange(isLeaving, true)) co_return;
  co_await NextFrame();
  // The local copy keeps the handle alive while the header removes it. As navHandle is null from
  // here on, OpenBalances does nothing meanwhile.
  if (const NavHandlePtr handle = std::exchange(navHandle, nullptr)) {
    handle->onBackButton.RemoveAll(this);
    if (HeaderCommand::Instance()) co_await HeaderCommand::Instance()->RemoveHandle(handle);
  }
  // The state is checked because LeaveFor may have ended the command during the waiting above.
  if (GetState() < State::Exited) Exit();  // also if a system message has suspended the store
}

Routine TopShopCommand::EnterShop() {
  if (!deepLinkedFlow) shopData->filterData.SetPreferences();
  if (shopData->filterData.HasFilteringEnabled()) mainPanel->FilterOn();
  if (FTELogic::ShowZazUraz()) {
    zazUrazFteCommand = FTEMessageCommand::Create(this, MessageTours::ZazUraz);
    // Not awaited, so the page is filled while the message is showing. HandleBackKey can close it
    // through the member.
    zazUrazFteCommand->RunAndDestroy();
  }
  co_await FillShop();
  // The player may have left while the first page was loading.
  if (!isLeaving) co_await ListenForSelection();
}

Routine TopShopCommand::FillShop() {
  // While this lock is held, ClickOn ignores tiles and FollowOffers renews nothing.
  const InputLock busy({this});
  // Taken at once, so that the next visit doesn't open this promotion if the player leaves while the store is loading.
  const auto promotion = deepLinkedFlow ? TopShopLinks::TakePendingPromotion() : nullptr;
  co_await pages->SetForFlashSales();
  co_await mainPanel->FadeOn();
  co_await (deepLinkedFlow ? links->OpenPromotion(promotion) : links->Open(shopDeepLink));
  deepLinkedFlow = false;
  StartRoutine(UpdateSingleInventoryItems());
}

// The ids are cached for the session, so a later visit asks again only if no request has succeeded
// yet. A failure is silent and leaves the cache as it was.
Routine TopShopCommand::UpdateSingleInventoryItems() {
  if (SessionLogic::HasCachedSingleInventoryItemIds()) co_return;
  const auto request = New<GetSingleInventoryIdsRequest>();
  if (co_await Send(this, request, inSilence) && request->response)
    SessionLogic::SetSingleInventoryItemIdsCache(*request->response);
}

void TopShopCommand::LoadPlayerInventory() {
  StartRoutine(LoadPlayer(Ref<BaseCommand>(this), PlayerPart::Owned, inSilence));
}

Routine TopShopCommand::ListenForSelection() {
  co_await NextFrame();
  // Not awaited, so that clicks are taken while the inventory is still loading.
  LoadPlayerInventory();
  while (!isLeaving) {
    // Asked for on each pass, because the widget may not have a button yet.
    if (tieredSpenderProgressBarWidgetCommand) {
      if (Button* bar = tieredSpenderProgressBarWidgetCommand->GetButton()) click->Attach(bar);
    }
    const Ref<GameObject> clicked = co_await click->NextOrBack();
    if (!clicked) continue;
    // The back key is handled before the lock is taken, since the lock would close an open card,
    // and HandleBackKey must leave that card alone.
    if (clicked == ApplicationEventManager::AndroidBackKeyObject()) {
      co_await HandleBackKey();
      continue;
    }
    if (IsInputLocked() || isLeaving) continue;  // The page is being loaded again, or is about to go.
    // Taking the lock closes an open card, which is how a click on another tile replaces it. The
    // lock ends with this pass of the loop, before the next click is awaited.
    const InputLock busy({this});
    mainPanel->tabs->OpenDepartments();
    co_await HandleClick(clicked);
    KeepLastClick();
  }
}

// Of the clicks made while a page was loading, only the last one is handled.
void TopShopCommand::KeepLastClick() {
  Ref<GameObject> last;
  while (!click->IsEmpty()) last = click->Pop();
  // The click goes back into the queue, so the main loop handles it with its usual checks. After
  // clicks on A, B and C during one load, only C is handled.
  if (last) click->FakeClick(last);
}

// An open card handles the back key itself, unless it is waiting for the server. A purchase must not be interrupted.
Routine TopShopCommand::HandleBackKey() {
  // An open message takes the first press, and the store is left only with the next one.
  if (zazUrazFteCommand && zazUrazFteCommand->IsRunning()) co_return zazUrazFteCommand->Destroy();
  if (!cardCommand) co_await ClearHandle();
}

Routine TopShopCommand::HandleClick(Ref<GameObject> clicked) {
  const auto& spender = tieredSpenderProgressBarWidgetCommand;
  // The bar is recognized by its own object before the general lookups by component, which could
  // also match it.
  if (spender && spender->GetButton() && clicked == spender->GetButton()->gameObject) {
    co_await HandleTieredSpenderProgressBarWidgetClick();
  } else if (const Ref<DynamicButton> tab{clicked->Find<DynamicButton>()}) {
    // HandleTab tells whether it took the button; if it didn't, the button is tried as a sub tab.
    if (!co_await pages->HandleTab(tab)) co_await pages->HandleSubTab(tab);
  } else if (clicked == mainPanel->filterButton->gameObject) {
    co_await listing->RunFilter();
  } else if (clicked == mainPanel->showLockedButton->gameObject) {
    co_await listing->ShowLocked();
  } else if (clicked == mainPanel->ccButton->gameObject) {
    JoinCountryClub();
  } else if (clicked == mainPanel->compareToggle->gameObject) {
    // The toggle's value decides between starting and ending, so both directions arrive here as
    // the same click.
    if (mainPanel->compareToggle->Value()) {
      comparison->Start();
    } else {
      comparison->End();
    }
  } else if (const TopShopBundleCardEntry* card = mainPanel->grid->GetBundleCard(clicked)) {
    co_await links->HandleBillboard(card->billboard);
  } else if (const Ref<TopShopItemEntry> tile{clicked->Find<TopShopItemEntry>()}) {
    EventLogic::LogEvent("ViewPurchaseCreditsPage", "Credits", "InAppPurchase", "MyOffersCard");
    co_await HandleItem(tile);
  } else if (const auto* sort = clicked->Find<TopShopQuickFilterEntry>()) {
    co_await listing->HandleQuickFilter(sort->quickSortOrder, sort->GetToggle()->Value());
  }
}

// ---- Items

static constexpr double secondsToSeeSecondPick = 0.15;

// Queues the tile like a real click, so that it waits its turn in the main loop instead of opening
// a card beside another action.
void TopShopCommand::ClickOn(GameObject* tile) {
  if (!IsInputLocked()) click->FakeClick(tile);
}

Routine TopShopCommand::HandleItem(Ref<TopShopItemEntry> tile) {
  // The item is held here, because the tile may change or go away during the wait below.
  const std::shared_ptr<Item> item = tile->currentItem;
  if (comparison->IsOn()) {
    comparison->Pick(*item);
    // Picking or unpicking is all there is to do until the comparison is complete. Then the card
    // opens after 0.15 seconds, so that the second mark can be seen first.
    if (!ZazUrazLogic::IsComparisonMode()) co_return;
    co_await Seconds(secondsToSeeSecondPick);
  }
  OpenCard(item);
}

// The item is stored in shopData and in the global selection before the card is created. The card
// then runs in a routine of its own, so the main loop goes on taking clicks.
void TopShopCommand::OpenCard(const std::shared_ptr<Item>& item) {
  shopData->SetItem(item);
  *ZazUrazLogic::selectedItem = item;
  StartRoutine(ShowDetails());
}

Routine TopShopCommand::ShowDetails() {
  using CardResult = TopShopDetailCardCommand::Result;
  const auto card = cardCommand = TopShopDetailCardCommand::Create(this, shopData, mainPanel, offers->Panel());
  co_await card->RunAndWait();
  // If the lock has closed this card, cardCommand is null or already holds a newer card, which
  // must not be destroyed here.
  if (card != cardCommand) co_return;  // closed by another click
  std::exchange(cardCommand, nullptr)->Destroy();
  if (!pages->CanReload()) co_return;

  // Leaves the first pick in place, so that the player can compare it with another item. Without a
  // comparison this does nothing.
  comparison->UnpickSecond();
  const CardResult outcome = card->result;
  const bool isBought = outcome == CardResult::Purchased || outcome == CardResult::Rented;
  if (!isBought && outcome != CardResult::Recommendation) co_return;
  // A click may be in progress or a system message may have suspended the store, so the reload
  // waits for its turn before it takes the lock.
  co_await Until([this] { return IsRunning() && !IsInputLocked(); });
  const InputLock busy({this});
  co_await (isBought ? pages->ReloadAfterPurchase() : pages->ShowRecommendations());
}

// Reloads the page when a sale or a limited item's time ends, but never while a card is open. Failures stay silent.
Routine TopShopCommand::FollowOffers() {
  // Asked before and after the request, because a card may be opened or a comparison started while
  // the server is answering.
  const auto isFree = [this] {
    return IsRunning() && !IsInputLocked() && !cardCommand && !isLeaving && !comparison->IsOn() && pages->HasList();
  };
  for (DateTime next = DateTime::Earliest();;) {
    co_await Seconds(1);
    const DateTime end = mainPanel->grid->EndOfLastOffer();
    const DateTime now = DateTime::UtcNow();
    // Nothing is asked until an offer has ended, the server knows of it and the time for the next
    // attempt has come. If no offer has ended, EndOfLastOffer returns the latest possible time and
    // the first test is true.
    if (end > now || DateTimeHelper::WhenServerKnows(end) > now || next > now || !isFree()) continue;
    // Set before the request, so that a failed renewal is tried again at that time and not every
    // second.
    next = DateTimeHelper::WhenToAsk(end);
    if (!co_await listing->Renew() || !isFree()) continue;
    // Only the rebuilding is locked. During the request the player can still click, and the lock
    // taken for that click stops the renewal.
    const InputLock busy({this});
    co_await listing->RebuildGrid();
  }
}

void TopShopCommand::HandleRefresh() { StartRoutine(pages->LoadDeals()); }

Routine TopShopCommand::LoadRecommended() {
  const std::shared_ptr<Item> item = shopData->recommendedItem;
  if (!item) co_return;
  co_await pages->LoadPageOf(item);
  shopData->SetRecommendedItemAsItem();
  // The page loaded is that of the item's department, but the tabs show the featured one as
  // selected.
  mainPanel->tabs->SetCategorySelection(mainPanel->tabs->featuredButton);
  co_await mainPanel->tabs->SetRecommended();
  // The grid is laid out before the card opens on top of it.
  co_await mainPanel->grid->DisplayMore();
  OpenCard(item);
}
