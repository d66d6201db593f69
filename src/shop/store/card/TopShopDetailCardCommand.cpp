/*
 * Runs the detail card of a shop item from loading to closing. Load() gets the rental prices, the
 * item and, in comparison mode, both compared items; CreatePanels() then builds the card, and
 * RunInternal() passes one click after another to HandleClick() until that returns false. The
 * steps share shopData, which holds the selected item: paging and comparing put an item there
 * before LoadItem() looks up its full record. The outcome is left in result.
 */
#include "shop/store/card/TopShopDetailCardCommand.h"

#include "core/events/ApplicationEventManager.h"
#include "core/strings/StringTable.h"
#include "net/api/catalogue/GetItemRequest.h"
#include "net/api/catalogue/GetRentalCostRequest.h"
#include "net/transport/Send.h"
#include "services/EventLogic.h"
#include "shop/catalogue/GetItemGroupItemByUserLevelCommand.h"
#include "shop/catalogue/GetItemRequestCommand.h"
#include "shop/catalogue/Item.h"
#include "shop/promotions/spender/TieredSpenderBlockNotificationSectionCommand.h"
#include "shop/promotions/spender/TieredSpenderWidgets.h"
#include "shop/store/TopShopData.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/browse/TopShopMainPanel.h"
#include "shop/store/card/TopShopCompareEntry.h"
#include "shop/store/card/TopShopDetailCardPanel.h"
#include "shop/store/checkout/TopShopCheckoutCommand.h"
#include "shop/store/offers/TopShopMyOffersPanel.h"
#include "state/session/SessionLogic.h"
#include "ui/NoClickPanel.h"
#include "ui/OwnPanel.h"

// The other factories end up here. mainPanel and offersPanel are null when the card is made from a
// single item, so code that uses them has to allow for that.
Ref<TopShopDetailCardCommand> TopShopDetailCardCommand::Create(BaseCommand* parent,
                                                               const std::shared_ptr<TopShopData>& shopData,
                                                               TopShopMainPanel* mainPanel,
                                                               TopShopMyOffersPanel* offersPanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->shopData = shopData;
  command->mainPanel = mainPanel;
  command->offersPanel = offersPanel;
  return command;
}

Ref<TopShopDetailCardCommand> TopShopDetailCardCommand::Create(BaseCommand* parent, const std::shared_ptr<Item>& item,
                                                               bool canEditEquipment, bool allowItemPaging) {
  const auto command = Create(parent, TopShopLogic::CreateTopShopDataForSingleItem(item), nullptr, nullptr);
  command->shopData->allowToGoToEquipment = canEditEquipment;
  command->allowItemPaging = allowItemPaging;
  return command;
}

Ref<TopShopDetailCardCommand> TopShopDetailCardCommand::CreateFromGivenWrapper(
    BaseCommand* parent, const std::shared_ptr<ItemWrapper>& wrapper, bool canEditEquipment, bool allowItemPaging) {
  const auto command = Create(parent, wrapper->item, canEditEquipment, allowItemPaging);
  command->shopData->SetItemWrapper(wrapper);
  // Spares Load() the item request, as the wrapper already holds the item. Paging and a choice
  // from the comparison still load theirs.
  command->useItemGiven = true;
  return command;
}

Ref<TopShopDetailCardCommand> TopShopDetailCardCommand::CreateViewOnly(BaseCommand* parent,
                                                                       const std::shared_ptr<Item>& item) {
  const auto command = Create(parent, item, /*canEditEquipment=*/false, /*allowItemPaging=*/false);
  command->viewOnly = true;
  return command;
}

Ref<TopShopDetailCardCommand> TopShopDetailCardCommand::CreateViewOnlyFromGivenWrapper(
    BaseCommand* parent, const std::shared_ptr<ItemWrapper>& wrapper) {
  const auto command = CreateFromGivenWrapper(parent, wrapper, /*canEditEquipment=*/false, /*allowItemPaging=*/false);
  command->viewOnly = true;
  return command;
}

Routine TopShopDetailCardCommand::RunInternal() {
  if (!co_await Load()) co_return;
  CreatePanels();
  // The store enables its back key again in this frame, and the last listener gets the key.
  co_await NextFrame();
  while (co_await HandleClick(co_await cardPanel->NextClick())) continue;
}

RoutineOf<bool> TopShopDetailCardCommand::Load() {
  const bool isComparing = ZazUrazLogic::IsComparisonMode();
  noClickPanel = Own(isComparing ? CreateNoClickPanel() : NoClickPanel::CreateTransparent());
  if (isComparing && mainPanel) noClickPanel->ShowLoader(mainPanel->loaderPrefab);

  // The checks run from left to right and stop at the first failure, so nothing is requested
  // without a selected item.
  if (!shopData->selectedItem || !co_await LoadRentalPrices() || (!useItemGiven && !co_await LoadItem())) {
    result = Result::Failed;
    co_return false;
  }
  co_return !isComparing || co_await LoadComparisonItems();
}

RoutineOf<bool> TopShopDetailCardCommand::LoadRentalPrices() {
  // Prices fetched once are kept in ZazUrazLogic and reused by later cards. An empty list counts
  // as missing and is requested again.
  if (*ZazUrazLogic::rentalPrices && !(*ZazUrazLogic::rentalPrices)->empty()) co_return true;
  const auto request = New<GetRentalCostRequest>();
  if (!co_await Send(this, request, StringTable::GetString("webrequest.getrentalprices"))) co_return false;
  ZazUrazLogic::SetRentalPrices(*request->response);
  co_return true;
}

// Limited apparel is sold by the game server: the store has no record of it.
RoutineOf<bool> TopShopDetailCardCommand::LoadItem() {
  // Kept in a local copy, because SetItemWrapper() puts new data into shopData below and Choose()
  // then needs the item that was picked.
  const auto listed = shopData->selectedItem;
  if (listed->isLimitedApparelItem) {
    shopData->SetItem(listed);
    co_return true;
  }
  const auto loading = co_await Call(GetItemRequestCommand::Create(this, listed->id, {.returnParent = true}));
  // A successful reply without an item counts as a failure too.
  if (loading->result != GetItemRequestCommand::CommandResult::Success || !loading->wrapper->item) co_return false;

  if (TopShopLogic::IsLevelUpItem(*listed)) {
    const auto lookup = co_await Call(GetItemGroupItemByUserLevelCommand::Create(this, loading->wrapper->item));
    // Narrows the group to the one item found for the level; if none is found, the group stays as
    // loaded.
    if (lookup->groupItem) loading->wrapper->itemGroupItems = {*lookup->groupItem};
  }
  shopData->SetItemWrapper(loading->wrapper);
  shopData->Choose(*listed);
  co_return true;
}

RoutineOf<bool> TopShopDetailCardCommand::LoadComparisonItems() {
  // Takes addresses so that the full records overwrite the shared selected entries. Both entries
  // must be set beforehand, as their gameObjectId goes into the requests.
  for (auto* entry : {&*ZazUrazLogic::selectedEntry1, &*ZazUrazLogic::selectedEntry2}) {
    const auto request = New<GetItemRequest>((*entry)->gameObjectId);
    if (!co_await Send(this, request, StringTable::GetString("GettingItem")) || !request->response->item)
      co_return false;
    *entry = request->response->item;
  }
  co_return true;
}

void TopShopDetailCardCommand::CreatePanels() {
  noClickPanel->Destroy();
  noClickPanel = OwnPanel(this, CreateNoClickPanel());
  cardPanel = OwnPanel(this, CreateTopShopDetailCardPanel());
  if (viewOnly) {
    cardPanel->InitForViewOnly(shopData);
  } else {
    cardPanel->Init(shopData, allowItemPaging);
  }

  if (!SessionLogic::HasRunningTieredSpenderEvent()) return;
  TieredSpenderBlockNotificationSectionCommand::Create(this)->Run();
  // Comes after the card is set up, because the anchor lies in the card's current entry, and the
  // anchor is set before Run(). Neither command is awaited here.
  const auto nextReward = TieredSpenderNextRewardWidgetCommand::Create(this, shopData->selectedItem.get());
  nextReward->anchor = cardPanel->currentEntry->tieredSpenderWidgetLocator;
  nextReward->Run();
}

// Returns true to wait for the next click and false to close the card. A null click is skipped,
// and the back key closes the card even while comparing.
RoutineOf<bool> TopShopDetailCardCommand::HandleClick(Ref<GameObject> clicked) {
  if (!clicked) co_return true;
  if (clicked == ApplicationEventManager::AndroidBackKeyObject()) co_return false;
  const auto is = [&](const Button* button) { return clicked == button->gameObject; };
  const TopShopItemCardEntry& card = *cardPanel->currentEntry;
  const TopShopCompareEntry& comparison = *cardPanel->compareEntry;
  const bool isComparing = !viewOnly && ZazUrazLogic::IsComparisonMode();
  const std::string itemId = shopData->ShownItem()->gameObjectId;

  // While comparing, the item card's close button only leads back to the comparison, and the
  // comparison's own close button ends the command.
  if (is(comparison.closeButton) || (is(card.closeButton) && !isComparing)) co_return false;
  if (is(card.closeButton)) {
    cardPanel->DisplayCompareCard(true);
  } else if (is(comparison.leftSide->purchaseButton)) {
    co_await SelectComparedItem(comparison.leftSide->itemReference);
  } else if (is(comparison.rightSide->purchaseButton)) {
    co_await SelectComparedItem(comparison.rightSide->itemReference);
  } else if (is(cardPanel->moveLeftButton)) {
    co_return co_await Page(-1);
  } else if (is(cardPanel->moveRightButton)) {
    co_return co_await Page(1);
  } else if (is(card.giftButton)) {
    EventLogic::LogTopShopNavigationEvent("GiftClicked", itemId);
    co_return co_await Checkout(CheckoutAisle::Gift);
  } else if (is(card.rentButton)) {
    EventLogic::LogTopShopNavigationEvent("RentClicked", itemId);
    co_return co_await Checkout(CheckoutAisle::Rent);
  } else if (is(card.purchaseButton)) {
    if (isComparing) {
      EventLogic::LogTopShopCompareEvent("PurchaseClicked", itemId);
    } else {
      EventLogic::LogTopShopNavigationEvent("PurchaseClicked", itemId);
    }
    co_return co_await Checkout(CheckoutAisle::Purchase);
  } else {
    // Whatever is none of the buttons above is taken as a loft or variation choice.
    cardPanel->ApplyLoftOrVariation(*clicked);
  }
  co_return true;
}

// Takes the pointer by value: a reference parameter would not keep the item alive while the
// coroutine is suspended in LoadItem().
Routine TopShopDetailCardCommand::SelectComparedItem(std::shared_ptr<Item> item) {
  shopData->SetItem(item);
  EventLogic::LogTopShopCompareEvent("PurchaseAfterCompareClicked", item->gameObjectId);
  const bool isLoaded = co_await LoadItem();
  // Clicks made during loading were aimed at the comparison, so they must not reach the card of
  // the chosen item.
  cardPanel->DropClicks();
  if (!isLoaded) {
    result = Result::Failed;
    co_return;
  }
  cardPanel->DisplayCompareCard(false);
  cardPanel->InitNewItem();
}

// Limited apparel has no id, only a path. Returns -1 if the item isn't listed.
static std::ptrdiff_t PlaceInPagedList(const std::vector<std::shared_ptr<Item>>& items, const Item& shown) {
  // std::ssize() is signed, so the countdown can pass 0 and end. As it starts from the back, the
  // last of several matches wins.
  for (auto place = std::ssize(items) - 1; place >= 0; --place) {
    const Item& listed = *items[std::size_t(place)];
    if (listed.id == Guid() ? listed.pathName == shown.pathName : listed.id == shown.id) return place;
  }
  return -1;
}

RoutineOf<bool> TopShopDetailCardCommand::Page(int step) {
  const auto items = TopShopLogic::GetFilteredItemList(shopData->filterData);
  if (items.empty()) co_return true;
  // With 5 items, a step of 1 from place 4 gives 5 and wraps to 0, and a step of -1 from place 0
  // gives -1 and wraps to 4. An unlisted item starts at -1, so it leads to the first item forwards
  // (-1 + 1 = 0) and to the last one backwards (-2).
  auto place = PlaceInPagedList(items, *shopData->selectedItem) + step;
  if (place < 0) place = std::ssize(items) - 1;
  if (place == std::ssize(items)) place = 0;

  // The buttons stay disabled until the new item has faded in. A failed load ends the command, so
  // that path doesn't enable them again.
  cardPanel->EnablePagingButtons(false);
  co_await cardPanel->FadeOutData();
  // LoadItem() reads the selection from shopData, so the new item has to go in first.
  shopData->SetItem(items[std::size_t(place)]);
  if (!co_await LoadItem()) {
    result = Result::Failed;
    co_return false;
  }
  cardPanel->InitNewItem();
  cardPanel->DropClicks();  // they were meant for the item before
  co_await cardPanel->FadeInData();
  cardPanel->EnablePagingButtons(true);
  co_return true;
}

RoutineOf<bool> TopShopDetailCardCommand::Checkout(CheckoutAisle aisle) {
  // The checkout works on the same shopData, so its state is copied here to be restored if the
  // player goes back.
  const TopShopData before = *shopData;
  const auto checkout = co_await Call(
      TopShopCheckoutCommand::Create(this, shopData, cardPanel, mainPanel, noClickPanel, offersPanel, aisle));
  using Outcome = TopShopCheckoutCommand::Result;
  switch (checkout->result) {
    case Outcome::Purchased: result = Result::Purchased; co_return false;
    case Outcome::Gifted: result = Result::Gifted; co_return false;
    case Outcome::Rented: result = Result::Rented; co_return false;
    case Outcome::Recommendation:
      shopData->filterData.selectedBrands.clear();
      result = Result::Recommendation;
      co_return false;
    // The card stays open, but result keeps the purchase, so closing the card later still reports
    // it unless another outcome replaces it.
    case Outcome::PurchasedLimitedApparel: result = Result::Purchased; break;
    // Assigns into the shared object instead of swapping the pointer, so whoever holds the same
    // shopData sees the restored state too.
    case Outcome::Back: *shopData = before; break;
  }
  // Reached only by the two outcomes that break; the others have already closed the card with
  // false.
  cardPanel->MoveArrowsOnScreen();
  cardPanel->InitNewItem();
  co_return true;
}
