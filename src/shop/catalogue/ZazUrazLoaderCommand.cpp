/*
 * Fetches the items of one shelf and hands them to `ZazUrazLogic::SetItemList`, which also updates
 * the selection and the copy for undoing sorts. The shelf's department decides which request is
 * sent, and a false return from any loader becomes `Result::Failure`. `Create` and
 * `CreateForTopShop` copy the shelf into the command, so a later change of `currentShelf` doesn't
 * redirect a load. `isUnasked` must be set before the run, because it affects both the messages
 * and the use of cached coin gear.
 */
#include "shop/catalogue/ZazUrazLoaderCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/catalogue/GetCoinGearItemsRequest.h"
#include "net/api/catalogue/GetItemsByBrandRequest.h"
#include "net/api/catalogue/GetItemsByCategoryRequest.h"
#include "net/api/equipment/GetAvailableShopGearRequest.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "shop/gear/GearLogic.h"

Ref<ZazUrazLoaderCommand> ZazUrazLoaderCommand::Create(BaseCommand* parent) {
  const auto loader = TypedBaseCommand::Create(parent);
  loader->shelf = *ZazUrazLogic::currentShelf;
  return loader;
}

Ref<ZazUrazLoaderCommand> ZazUrazLoaderCommand::CreateForTopShop(BaseCommand* parent, const ZazUrazLogic::Shelf& shelf,
                                                                 ItemSortOrder order, bool displayLoader) {
  const auto loader = TypedBaseCommand::Create(parent);
  loader->shelf = shelf;
  loader->sortOrder = order;
  loader->loadTopShopItems = true;
  loader->displayLoader = displayLoader;
  return loader;
}

Routine ZazUrazLoaderCommand::RunInternal() {
  if (!co_await LoadDepartment()) result = Result::Failure;
}

RoutineOf<bool> ZazUrazLoaderCommand::LoadDepartment() {
  switch (shelf.department) {
    case Department::Clubs:
    // Clubs and sets share a request; only `shelf.category` tells them apart.
    case Department::ClubSets: co_return co_await RunWithSuspend(LoadCategory(sortOrder, "webrequest.getClubTypes"));
    case Department::Balls: co_return co_await RunWithSuspend(LoadCategory(sortOrder, "webrequest.getBalls"));
    case Department::Accessories:
      // Accessories ignore `sortOrder` and are requested newest first.
      co_return co_await RunWithSuspend(LoadCategory(ItemSortOrder::Newest, "webrequest.getAccessories"));
    case Department::Brands: co_return co_await RunWithSuspend(LoadBrand());
    case Department::CoinGear: co_return co_await LoadCoinGear();
    case Department::Apparel: co_return co_await LoadApparel();
    // Departments without a request of their own succeed and leave the list as it is.
    default: co_return true;
  }
}

RoutineOf<bool> ZazUrazLoaderCommand::LoadCategory(ItemSortOrder order, std::string messageKey) {
  const auto request = New<GetItemsByCategoryRequest>(shelf.category);
  request->sort = order;
  request->thumbnails = true;
  request->topShop = loadTopShopItems;
  // The list is replaced only after a successful reply, so a failure here leaves the old items on
  // display.
  if (!co_await Send(this, request, Saying(StringTable::GetString(messageKey)))) co_return false;
  ZazUrazLogic::SetItemList(request->response);
  co_return true;
}

RoutineOf<bool> ZazUrazLoaderCommand::LoadBrand() {
  // The brand comes from the shared selection, not from the shelf, so one must be selected before
  // the load.
  if (!*ZazUrazLogic::selectedBrand) co_return false;
  const auto request = New<GetItemsByBrandRequest>((*ZazUrazLogic::selectedBrand)->id);
  request->sort = ItemSortOrder::PriceDescending;
  if (!co_await Send(this, request, Saying(StringTable::GetString("webrequest.getBrandItems")))) co_return false;
  ZazUrazLogic::SetItemList(request->response);
  co_return true;
}

RoutineOf<bool> ZazUrazLoaderCommand::LoadCoinGear() {
  // Coin gear is requested once and then served from the cache, except that a background refresh
  // asks again.
  if (isUnasked || !*ZazUrazLogic::coinGearItemList) {
    const auto request = New<GetCoinGearItemsRequest>();
    if (!co_await Send(this, request, Saying(StringTable::GetString("webrequest.getItems")))) co_return false;
    *ZazUrazLogic::coinGearItemList = std::make_shared<ItemList>(request->GetItemList());
  }
  // The displayed list is the cached object itself, not a copy, so sorting one also sorts the
  // other.
  ZazUrazLogic::SetItemList(*ZazUrazLogic::coinGearItemList);
  co_return true;
}

RoutineOf<bool> ZazUrazLoaderCommand::LoadApparel() {
  // `LoadCategory` replaces the displayed list before the second request is sent, so the old one
  // is held here in case it has to be put back.
  const auto former = *ZazUrazLogic::itemsList;
  // This changes the command's own copy of the shelf, from which `LoadCategory` takes the
  // category.
  shelf.category = ItemCategory::ZuzuGear;
  if (!co_await RunWithSuspend(LoadCategory(ItemSortOrder::SortOrder, "webrequest.getZuzuGear"))) co_return false;
  // If this request fails, the department still shows its other items.
  const auto request = New<GetAvailableShopGearRequest>();
  if (co_await Send(this, request, Saying(StringTable::GetExpandedString("webrequest.shopGear")))) {
    GearLogic::HandleShopGear(*request->response);
    // `LoadCategory` made its copy before the shop gear was handled, so the copy is renewed to
    // match the list as it is now.
    ZazUrazLogic::CacheItemList();
  } else if (isUnasked) {  // the displayed list has the limited pieces: keep it
    // This goes through `SetItemList` again, so the first item of the old list is selected, unless
    // a pending link prevents it.
    ZazUrazLogic::SetItemList(former);
    co_return false;
  }
  co_return true;
}

SendOptions ZazUrazLoaderCommand::Saying(const std::string& message) const {
  return isUnasked ? inSilence : SendOptions{.message = message, .showProgress = displayLoader};
}
