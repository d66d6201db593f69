/*
 * Builds and refreshes the page of personal offers. SetupMyOffers() closes an earlier page, loads
 * the discounted clubs and the Recommended shelf, and hands both to a new offers command, whose
 * events lead back to the store. The command held here also marks the page as open, so Close() and
 * the callbacks rely on it being cleared.
 */
#include "shop/store/browse/TopShopOffersPage.h"

#include "core/commands/InputLock.h"
#include "core/strings/StringTable.h"
#include "net/api/catalogue/GetItemsByCategoryRequest.h"
#include "net/transport/Send.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/browse/TopShopCommand.h"
#include "shop/store/browse/TopShopListing.h"
#include "shop/store/browse/TopShopMainPanel.h"
#include "shop/store/offers/TopShopMyOffersCommand.h"
#include "shop/store/offers/TopShopMyOffersPanel.h"

void TopShopOffersPage::Init(TopShopCommand* ofStore, TopShopMainPanel* panel, TopShopListing* list) {
  store = ofStore;
  mainPanel = panel;
  listing = list;
}

TopShopMyOffersPanel* TopShopOffersPage::Panel() const {
  return myOffersCommand ? myOffersCommand->offersPanel : nullptr;
}

void TopShopOffersPage::Close() {
  mainPanel->ShowScrollBar(true);
  // The member is cleared before the command is destroyed, so IsOpen() is already false for
  // anything that the destruction triggers.
  if (myOffersCommand) std::exchange(myOffersCommand, nullptr)->Destroy();
}

Routine TopShopOffersPage::SetupMyOffers() {
  Close();
  // LoadShopItems() below works on the current shelf, so the shelf has to be set first.
  listing->Filter().shelf = {ZazUrazLogic::ZazUrazDepartment::Accessories, ItemCategory::Recommended};
  mainPanel->SetForItemReload();
  mainPanel->CompareOff();
  mainPanel->Hide(false);
  Items rentalItems = co_await GetDiscountClubs();
  listing->ResetFilterData(true);
  co_await listing->LoadShopItems();
  mainPanel->ShowScrollBar(false);

  const auto offers = myOffersCommand = TopShopMyOffersCommand::Create(
      store, TopShopLogic::GetFilteredItemList(listing->Filter()), std::move(rentalItems));
  offers->onComplete.Add(this, [this](BaseCommand*) { OnOffersComplete(); });
  offers->OnItemClick.Add(this, [this](GameObject* tile) { store->ClickOn(tile); });
  offers->OnDepositClick.Add(this, [this] { store->OpenBalances(); });
  offers->OnPanelRefresh.Add(this, [this] {
    if (!myOffersCommand) return;  // the player has just left the page
    myOffersCommand->offersPanel->IsEmpty() ? mainPanel->NoResultsTweenOn() : mainPanel->NoResultsTweenOff();
  });
  // Hands over the command that is current now, so that the refresh can tell later whether its
  // page still exists.
  offers->OnPlayerChange.Add(this, [this] { StartRoutine(RefreshMyOffers(myOffersCommand)); });
  offers->Run();
}

RoutineOf<TopShopOffersPage::Items> TopShopOffersPage::GetDiscountClubs() {
  const auto request = New<GetItemsByCategoryRequest>(ItemCategory::Sales);
  request->filter = ItemFilter::PostRentalDiscount;
  request->topShop = request->thumbnails = true;
  co_return co_await Send(store, request,
                          {.message = StringTable::GetString("webrequest.getItems"), .showFailureMessage = false})
      ? request->response->items
      : Items();
}

void TopShopOffersPage::OnOffersComplete() {
  // Other results need nothing here; only a deep link makes the player leave the store.
  if (!myOffersCommand || myOffersCommand->result != TopShopMyOffersCommand::Result::DeepLink) return;
  store->LeaveFor(myOffersCommand->returnLink);
}

// Waits until no card or offer is open: a purchase changes the player before its receipt is shown, and an offer must
// not disappear while the player reads it.
Routine TopShopOffersPage::RefreshMyOffers(Ref<TopShopMyOffersCommand> stale) {
  co_await NextFrame();
  co_await Until(
      [this, stale] { return !stale || (!store->IsCardOpen() && !stale->IsOfferOpen() && !store->IsInputLocked()); });
  // The page was closed during the wait, so reopening it would pull the player back.
  if (!stale) co_return;
  // Taken only now, because the wait above requires an unlocked store. It holds until the new page
  // is set up.
  const InputLock busy({store});
  co_await SetupMyOffers();
}
