/*
 * Two home screen cards fed by the store's item lists, each using the first item of its category.
 * The recommendation appears in any case and stays, with the item's details if there are any. The
 * sale card appears only for a discount with time left, and its command ends with the discount.
 */
#include "shop/promotions/StoreBillboards.h"

#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "net/api/catalogue/GetItemsByCategoryRequest.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "shop/StoreDeepLinks.h"

static Ref<GetItemsByCategoryRequest> RequestFor(ItemCategory category) {
  const auto request = New<GetItemsByCategoryRequest>(category);
  request->topShop = request->thumbnails = true;
  return request;
}

void RecommendedItemBillboardCommand::OnRun() { StartRoutine(LoadItem()); }
Routine RecommendedItemBillboardCommand::LoadItem() {
  const auto request = RequestFor(ItemCategory::Recommended);
  // The response is read only after a successful request, which the order of the two conditions
  // ensures.
  const bool hasItem = co_await Send(this, request, inSilence) && !request->response->items.empty();
  // Added after the request, so the card doesn't change from the template's look to the item's
  // before the player's eyes.
  AddCard(menuPanel->recommendedBillboardEntryPrefab);
  if (!hasItem) co_return;  // the card still links to the store
  const Item& item = *request->response->items.front();
  entry->titleLabel->SetText(item.name);
  // A description that only repeats the name would show the same text twice, so a general line
  // replaces it, as it does for an empty one.
  const bool saysMore = !item.descriptionShort.empty() && item.descriptionShort != item.name;
  entry->textLabel->SetText(saysMore ? item.descriptionShort : StringTable::GetString("HomeMenuPanel.Recommended"));
  // Coin items show their coin price, others their money price; the flag selects the matching
  // icon.
  entry->SetPrice(item.IsCoinItem() ? item.coins : item.price, item.IsCoinItem());
  entry->SetPicture(MediaProvider::GetZazUrazUrl(item.imageLarge));
}
void RecommendedItemBillboardCommand::OnClick() {
  const auto store = std::make_shared<ZazUrazDeepLink>();
  store->startLink = TopShopDeepLink::Recommended;
  Go(store);
}

Routine FlashSalesBillboardCommand::RunInternal() {
  const auto request = RequestFor(ItemCategory::Sales);
  if (!co_await Send(this, request, inSilence) || request->response->items.empty()) co_return;
  // A reference into the response, valid because this routine holds the request until it ends.
  const auto& discount = request->response->items.front()->discount;
  // Without remaining time there is no end to count down to, so no card appears.
  if (!discount || !discount->secondsRemaining) co_return;

  AddCard(menuPanel->flashSaleBillboardEntryPrefab);
  // Worked out once, so that the visible countdown and the wait below use the same moment.
  const DateTime end = discount->RefreshTime();
  entry->CountDownTo(end);
  co_await Until([end] { return DateTime::UtcNow() >= end; });
  RemoveCard();
}
void FlashSalesBillboardCommand::OnClick() { Go(std::make_shared<ZazUrazDeepLink>()); }
