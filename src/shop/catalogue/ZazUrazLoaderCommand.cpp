#include "shop/catalogue/ZazUrazLoaderCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/catalogue/GetCoinGearItemsRequest.h"
#include "net/api/catalogue/GetItemsByBrandRequest.h"
#include "net/api/catalogue/GetItemsByCategoryRequest.h"
#include "net/api/equipment/GetAvailableShopGearRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "shop/gear/GearLogic.h"
#include "shop/store/TopShopData.h"

Ref<ZazUrazLoaderCommand> ZazUrazLoaderCommand::Create(BaseCommand* parent, Department department) {
  *ZazUrazLogic::currentDepartment = department;
  return Create(parent);
}

Ref<ZazUrazLoaderCommand> ZazUrazLoaderCommand::CreateForTopShop(BaseCommand* parent, Department department,
                                                                 std::shared_ptr<const TopShopData> data,
                                                                 bool displayLoader) {
  const auto loader = Create(parent, department);
  loader->topShopData = std::move(data);
  loader->loadTopShopItems = true;
  loader->displayLoader = displayLoader;
  return loader;
}

Routine ZazUrazLoaderCommand::RunInternal() {
  if (!co_await LoadDepartment()) result = Result::Failure;
}

RoutineOf<bool> ZazUrazLoaderCommand::LoadDepartment() {
  const ItemCategory category = *ZazUrazLogic::selectedClubType;
  switch (*ZazUrazLogic::currentDepartment) {
    case Department::Clubs:
    case Department::ClubSets:
      co_return co_await RunWithSuspend(LoadCategory(FilterSort(), category, "webrequest.getClubTypes"));
    case Department::Balls:
      co_return co_await RunWithSuspend(LoadCategory(FilterSort(), category, "webrequest.getBalls"));
    case Department::Accessories:
      co_return co_await RunWithSuspend(LoadCategory(ItemSortOrder::Newest, category, "webrequest.getAccessories"));
    case Department::Brands: co_return co_await RunWithSuspend(LoadBrand());
    case Department::CoinGear: co_return co_await LoadCoinGear();
    case Department::Apparel: co_return co_await LoadApparel();
    default: co_return true;
  }
}

ItemSortOrder ZazUrazLoaderCommand::FilterSort() const {
  return topShopData ? topShopData->filterData.itemSortOrder : ItemSortOrder::PriceDescending;
}

RoutineOf<bool> ZazUrazLoaderCommand::LoadCategory(ItemSortOrder order, ItemCategory category, std::string messageKey) {
  const auto request = New<GetItemsByCategoryRequest>(category);
  request->sort = order;
  request->thumbnails = true;
  request->topShop = loadTopShopItems;
  if (!co_await Send(request, StringTable::GetString(messageKey))) co_return false;

  const Department department = *ZazUrazLogic::currentDepartment;
  const ItemCategory clubType = *ZazUrazLogic::selectedClubType;
  ZazUrazLogic::SetItemList(request->response);
  // The list's first item has moved the department, but the store's tabs must stay where the player put them.
  if (loadTopShopItems && *ZazUrazLogic::currentDepartment != department) {
    *ZazUrazLogic::currentDepartment = department;
    *ZazUrazLogic::selectedClubType = clubType;
  }
  co_return true;
}

RoutineOf<bool> ZazUrazLoaderCommand::LoadBrand() {
  if (!*ZazUrazLogic::selectedBrand) co_return false;
  const auto request = New<GetItemsByBrandRequest>((*ZazUrazLogic::selectedBrand)->id);
  request->sort = ItemSortOrder::PriceDescending;
  if (!co_await Send(request, StringTable::GetString("webrequest.getBrandItems"))) co_return false;
  ZazUrazLogic::SetItemList(request->response);
  co_return true;
}

RoutineOf<bool> ZazUrazLoaderCommand::LoadCoinGear() {
  if (!*ZazUrazLogic::coinGearItemList) {
    const auto request = New<GetCoinGearItemsRequest>();
    if (!co_await Send(request, StringTable::GetString("webrequest.getItems"))) co_return false;
    *ZazUrazLogic::coinGearItemList = std::make_shared<ItemList>(request->GetItemList());
  }
  ZazUrazLogic::SetItemList(*ZazUrazLogic::coinGearItemList);
  co_return true;
}

RoutineOf<bool> ZazUrazLoaderCommand::LoadApparel() {
  if (!co_await RunWithSuspend(
          LoadCategory(ItemSortOrder::SortOrder, ItemCategory::ZuzuGear, "webrequest.getZuzuGear"))) {
    co_return false;
  }
  // Without the limited pieces the department still has its other items.
  const auto request = New<GetAvailableShopGearRequest>();
  if (co_await Send(request, StringTable::GetExpandedString("webrequest.shopGear"))) {
    GearLogic::HandleShopGear(*request->response);
    ZazUrazLogic::CacheItemList();
  }
  co_return true;
}

RoutineOf<bool> ZazUrazLoaderCommand::Send(Ref<Request> request, std::string message) {
  const auto runner = ExecuteRequestCommand::Create(this, request, message);
  runner->showProgress = displayLoader;
  co_await Call(runner);
  co_return runner->result == ExecuteRequestCommand::Result::Success;
}
