// Opening the store at a page or an item: from a link, a promotion or one of its own billboards.
#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "net/api/catalogue/GetItemRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "shop/catalogue/DepartmentTexts.h"
#include "shop/promotions/DeepLinkPromoAsset.h"
#include "shop/store/TopShopData.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/browse/TopShopCommand.h"
#include "shop/store/browse/TopShopMainPanel.h"
#include "shop/store/tiles/TopShopItemEntry.h"
#include "shop/store/tiles/TopShopParentEntry.h"

static ZazUrazDeepLink::Brand MenuBrandOf(std::string_view brandCode) {
  using Brand = ZazUrazDeepLink::Brand;
  for (int value = 1; value <= int(Brand::Duneway); ++value) {
    if (TopShopLogic::ApparelBrandCode(Brand(value)) == brandCode) return Brand(value);
  }
  return Brand::None;
}

// The tab under which a category's page is found.
static TopShopDeepLink SectionOf(ItemCategory category) {
  using enum ItemCategory;
  switch (category) {
    case Balls:
    case PremiumBalls:
    case SponsoredBalls: return TopShopDeepLink::Balls;
    case ZuzuGear: return TopShopDeepLink::Apparel;
    case BallEffects:
    case Enhancements:
    case Passes:
    case Subscriptions: return TopShopDeepLink::Other;
    default: return TopShopDeepLink::Clubs;
  }
}

static ZazUrazLogic::ZazUrazDepartment DepartmentOfPage(ItemCategory category) {
  const auto department = TopShopLogic::DepartmentFromDeepLinkAsset(category);
  const bool isKnown = department != ZazUrazLogic::ZazUrazDepartment::None;
  return isKnown ? department : EnumConverter::ItemCategoryToZazUrazType(category);
}

Routine TopShopCommand::SetSelectedInitialTab() {
  const ZazUrazDeepLink& link = shopDeepLink;
  if (link.id || !link.gameObjectId.empty()) {
    auto item = link.id ? ZazUrazLogic::GetItem(link.id) : ZazUrazLogic::GetItemViaGameObjectId(link.gameObjectId);
    const auto& selected = *ZazUrazLogic::selectedItem;
    if (!item && selected && link.id && selected->id == link.id) item = selected;  // whoever opened the store loaded it
    if (!item) item = co_await LoadDeepLinkItem(link.id ? ToText(link.id) : link.gameObjectId);
    if (item) co_return co_await ShowLinkedItem(item);
  } else if (deepLink != TopShopDeepLink::None && deepLink != TopShopDeepLink::Recommended &&
             TopShopLogic::DepartmentFromDeepLinkAsset(link.category) != Department::None) {
    co_return co_await SetTabFromDeepLink();
  }
  co_await SetDefaultTab();
}

Routine TopShopCommand::SetTabFromDeepLink() {
  PreparePanelForReload();
  const Department department = TopShopLogic::DepartmentFromDeepLinkAsset(shopDeepLink.category);
  SetSectionsToLoad(department, shopDeepLink.category);
  *ZazUrazLogic::selectedMenuBrand = shopDeepLink.brand;
  co_await (co_await RunLoader(department, true) ? SetPanelForDeepLinkItem(nullptr) : ClearHandle());
}

RoutineOf<std::shared_ptr<Item>> TopShopCommand::LoadDeepLinkItem(std::string id) {
  const auto request = New<GetItemRequest>(id);
  const auto runner = co_await Call(
      ExecuteRequestCommand::Create(this, request, StringTable::GetString("webrequest.gettingFeaturedItem")));
  co_return runner->result == ExecuteRequestCommand::Result::Success ? request->response->item : nullptr;
}

// Should its page fail to load, the item is shown alone.
Routine TopShopCommand::ShowLinkedItem(std::shared_ptr<Item> item) {
  PreparePanelForReload();
  const Department department = DepartmentOfPage(item->itemCategory);
  SetSectionsToLoad(department, item->itemCategory);
  if (item->brand) *ZazUrazLogic::selectedMenuBrand = MenuBrandOf(item->brand->brandCode);
  co_await RunLoader(department, true);
  co_await SetPanelForDeepLinkItem(item);
}

Routine TopShopCommand::SetPanelForDeepLinkItem(std::shared_ptr<Item> item) {
  ItemList& list = **ZazUrazLogic::itemsList;
  if (item && !ZazUrazLogic::GetItem(item->id)) {
    list.AddElement(item);
    ZazUrazLogic::CacheItemList();
  }
  mainPanel->SetRecommendedTab();
  deepLink = SectionOf(*ZazUrazLogic::selectedClubType);
  ShowSection(deepLink);
  mainPanel->DisplayItemLoader(false);

  TopShopFilterData& filter = shopData->filterData;
  filter.clampContent = false;
  if (const auto& asset = *ZazUrazLogic::deepLinkedPromoAsset) filter.selectedBrands = asset->selectedBrands;
  // The link asked for this item, so no filter may hide it.
  if (item && filter.HideIfOwned(*item)) filter.hideOwned = false;
  if (item && filter.HideIfLocked(*item)) filter.hideLocked = false;
  if (*ZazUrazLogic::currentDepartment == Department::Apparel) {
    InitApparelFilterData();
  } else {
    filter.HasFilteringEnabled() ? mainPanel->FilterOn() : mainPanel->FilterOff();
  }
  co_await RebuildGrid();
  if (item) co_await HandleDeepLinkItem(item);
}

Routine TopShopCommand::HandleDeepLinkItem(std::shared_ptr<Item> item) {
  co_await EndOfFrame();
  const Ref<TopShopParentEntry> entry(mainPanel->FindEntryForItem(*item));
  if (!entry) co_return DebugUtils::LogWarning("No entry item found for " + item->gameObjectId);
  mainPanel->CenterOnItemEntry(entry);
  mainPanel->UpdateDisplayList();
  entry->EnableDetails(true);
  co_await HandleItem(entry->itemEntry);
}

// Whatever can't be shown gives way to the store's first page.
Routine TopShopCommand::LoadDeepLinkPromoAsset() {
  const std::shared_ptr<DeepLinkPromoAsset> asset = *ZazUrazLogic::deepLinkedPromoAsset;
  const PromoType type = asset ? asset->type : PromoType::None;
  if (type == PromoType::ZazUraz_Brand) DebugUtils::LogWarning("Brand category not supported in TopShop 2.0");

  std::shared_ptr<Item> item;
  if (Guid id;
      type == PromoType::ZazUraz_ItemById || (type == PromoType::ZazUraz_Item && ReadText(asset->target, id))) {
    item = co_await LoadDeepLinkItem(asset->target);
  }
  if (type == PromoType::ZazUraz_Category) {
    co_await LoadDeepLinkCategory(asset->category);
  } else {
    co_await (item ? ShowLinkedItem(item) : SetDefaultTab());
  }
  ResetPendingPromotion();
}

Routine TopShopCommand::LoadDeepLinkCategory(ItemCategory category) {
  const Department department = EnumConverter::ItemCategoryToZazUrazType(category);
  SetSectionsToLoad(department, category);
  shopData->filterData.clampContent = true;
  co_await RunLoader(department, true);
  mainPanel->SetRecommendedTab();
  SetPanelForDepartment(category);
  co_await RebuildGrid();
}

void TopShopCommand::SetPanelForDepartment(ItemCategory category) {
  if (category == ItemCategory::ZuzuGear) InitApparelFilterData();
  if (category == ItemCategory::ClubSets) shopData->filterData.selectedBrands.emplace_back("COIN");
  ShowSection(SectionOf(category));
}

Routine TopShopCommand::HandleBillboard(Billboard billboard) {
  if (billboard.linkType == Billboard::LinkType::ZazUrazCategory) {
    co_await ShowDeepLinkCategory(billboard);
  } else if (billboard.linkType == Billboard::LinkType::ZazUrazItem && billboard.item) {
    shopData->SetItem(billboard.item);
    // The billboards have no list, and the card must not page through that of another tab.
    ZazUrazLogic::SetItemList(std::make_shared<ItemList>());
    *ZazUrazLogic::selectedItem = billboard.item;
    StartRoutine(ShowDetails());
  }
}

Routine TopShopCommand::ShowDeepLinkCategory(Billboard billboard) {
  *ZazUrazLogic::deepLinkedPromoAsset = std::make_shared<DeepLinkPromoAsset>(PromoType::ZazUraz_Category, billboard);
  *ZazUrazLogic::deepLink = ZazUrazLogic::DeepLink::LinkedPromoAsset;
  ZazUrazLogic::SetSelectedItem(nullptr);
  PreparePanelForReload();
  const Department department = DepartmentOfPage(billboard.category);
  SetSectionsToLoad(department, billboard.category);
  *ZazUrazLogic::selectedMenuBrand = MenuBrandOf(billboard.brandCodes.empty() ? "" : billboard.brandCodes.front());
  co_await (co_await RunLoader(department, true) ? SetPanelForDeepLinkItem(nullptr) : ClearHandle());
  ResetPendingPromotion();
}

void TopShopCommand::ResetPendingPromotion() {
  ZazUrazLogic::deepLinkedPromoAsset->reset();
  *ZazUrazLogic::deepLink = ZazUrazLogic::DeepLink::None;
}

void TopShopCommand::PreparePanelForReload() {
  shopData->ClearSelectedBrands();
  mainPanel->SetForItemReload();
}

void TopShopCommand::InitApparelFilterData() {
  shopData->filterData.selectedBrands = {TopShopLogic::ApparelBrandCode(*ZazUrazLogic::selectedMenuBrand)};
  shopData->filterData.hideOwned = false;
  ShowLoadedBrands();
}
