/*
 * Finds the page or item that a link, promotion or billboard points to and brings it on screen. A
 * page is opened by preparing the panel, loading the shelf through the listing, entering its
 * section and rebuilding the grid; a linked item then has its tile centred and is handed to the
 * store like a click. Links and promotions that lead nowhere fall back to the default tab. Init
 * must come before any opening, and the listing's filter is shared and edited in place.
 */
#include "shop/store/browse/TopShopLinks.h"

#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "net/api/catalogue/GetItemRequest.h"
#include "net/transport/Send.h"
#include "shop/catalogue/DepartmentTexts.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ItemList.h"
#include "shop/promotions/Billboard.h"
#include "shop/promotions/DeepLinkPromoAsset.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/browse/TopShopCommand.h"
#include "shop/store/browse/TopShopListing.h"
#include "shop/store/browse/TopShopMainPanel.h"
#include "shop/store/browse/TopShopPages.h"
#include "shop/store/browse/TopShopTabs.h"
#include "shop/store/tiles/TopShopItemEntry.h"
#include "shop/store/tiles/TopShopParentEntry.h"

// Tries the brands from 1 up to Duneway and returns None if no code matches. A brand placed after
// Duneway in the enum would not be found until the bound is moved.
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
    case Drinks:
    case BallEffects:
    case Enhancements:
    case Passes:
    case Subscriptions: return TopShopDeepLink::Other;
    // Any category not listed above opens under Clubs, including one added later.
    default: return TopShopDeepLink::Clubs;
  }
}

// The deep link mapping has precedence; the general conversion is used only where it gives None.
static ZazUrazLogic::ZazUrazDepartment DepartmentOfPage(ItemCategory category) {
  const auto department = TopShopLogic::DepartmentFromDeepLinkAsset(category);
  const bool isKnown = department != ZazUrazLogic::ZazUrazDepartment::None;
  return isKnown ? department : EnumConverter::ItemCategoryToZazUrazType(category);
}

// Takes the promotion out of the shared state, so a second call returns null and it opens only
// once.
std::shared_ptr<DeepLinkPromoAsset> TopShopLinks::TakePendingPromotion() {
  *ZazUrazLogic::deepLink = ZazUrazLogic::DeepLink::None;
  return std::exchange(*ZazUrazLogic::deepLinkedPromoAsset, nullptr);
}

void TopShopLinks::Init(TopShopCommand* ofStore, TopShopMainPanel* panel, TopShopPages* itsPages,
                        TopShopListing* list) {
  store = ofStore;
  mainPanel = panel;
  pages = itsPages;
  listing = list;
}

// An item has precedence over a page. If the item can't be found, the default tab opens, even when
// the link also names a category.
Routine TopShopLinks::Open(ZazUrazDeepLink link) {
  const Department department = TopShopLogic::DepartmentFromDeepLinkAsset(link.category);
  // A link that starts at Recommended counts as naming no tab and ends at the default one,
  // whatever its category.
  const bool namesTab = link.startLink != TopShopDeepLink::None && link.startLink != TopShopDeepLink::Recommended;
  if (link.id || !link.gameObjectId.empty()) {
    if (const auto item = co_await FindItem(link)) co_return co_await ShowLinkedItem(item);
  } else if (namesTab && department != Department::None) {
    *ZazUrazLogic::selectedMenuBrand = link.brand;
    co_return co_await OpenPage({department, link.category});
  }
  co_await pages->SetDefaultTab();
}

// The screen that opened the store may already have loaded the item.
RoutineOf<std::shared_ptr<Item>> TopShopLinks::FindItem(ZazUrazDeepLink link) {
  const auto& selected = *ZazUrazLogic::selectedItem;
  // Without a numeric id the game object id decides. With one, the current list is tried first,
  // then the selected item, and the server last.
  if (!link.id) {
    const auto listed = ZazUrazLogic::GetItemViaGameObjectId(link.gameObjectId);
    co_return listed ? listed : co_await LoadItem(link.gameObjectId);
  }
  if (auto listed = ZazUrazLogic::GetItem(link.id)) co_return listed;
  if (selected && selected->id == link.id) co_return selected;
  co_return co_await LoadItem(ToText(link.id));
}

// Returns null if the request fails, which callers treat as an item that wasn't found.
RoutineOf<std::shared_ptr<Item>> TopShopLinks::LoadItem(std::string id) {
  const auto request = New<GetItemRequest>(id);
  co_return co_await Send(store, request, StringTable::GetString("webrequest.gettingFeaturedItem"))
      ? request->response->item
      : nullptr;
}

Routine TopShopLinks::OpenPage(ZazUrazLogic::Shelf shelf, std::vector<std::string> brands) {
  listing->PreparePanelForReload();
  // Has to follow PreparePanelForReload(), which clears the selected brands through BeginLink.
  listing->Filter().selectedBrands = std::move(brands);
  // If the shelf fails to load, the store's handle is cleared and no page is shown.
  co_await (co_await listing->LoadShelf(shelf) ? ShowLoadedPage(nullptr) : store->ClearHandle());
}

// Should its page fail to load, the item is shown alone.
Routine TopShopLinks::ShowLinkedItem(std::shared_ptr<Item> item) {
  listing->PreparePanelForReload();
  if (item->brand) *ZazUrazLogic::selectedMenuBrand = MenuBrandOf(item->brand->brandCode);
  // The result is ignored on purpose: a failed load leaves an empty list, to which ShowLoadedPage
  // adds the item.
  co_await listing->LoadShelf({DepartmentOfPage(item->itemCategory), item->itemCategory});
  co_await ShowLoadedPage(item);
}

Routine TopShopLinks::ShowLoadedPage(std::shared_ptr<Item> item) {
  // The shelf's list need not contain the linked item, and without it there the grid would have no
  // tile to open.
  if (item && !ZazUrazLogic::GetItem(item->id)) {
    (*ZazUrazLogic::itemsList)->AddElement(item);
    ZazUrazLogic::CacheItemList();
  }
  TopShopFilterData& page = listing->Filter();
  mainPanel->tabs->SetRecommendedTab(mainPanel->CurrentShelf());
  pages->EnterSection(SectionOf(page.shelf.category));
  mainPanel->DisplayItemLoader(false);

  page.clampContent = false;
  // The link asked for this item, so no filter may hide it.
  if (item && page.HideIfOwned(*item)) page.hideOwned = false;
  // These changes hold for the link only: BeginLink has put the player's own settings aside for
  // EndLink.
  if (item && page.HideIfLocked(*item)) page.hideLocked = false;
  if (page.shelf.department == Department::Apparel) {
    pages->FilterApparelByBrand();
  } else {
    listing->MarkFilter();
  }
  // The grid must be finished before OpenItem, which looks for the item's tile in it.
  co_await listing->RebuildGrid();
  if (item) co_await OpenItem(item);
}

Routine TopShopLinks::OpenItem(std::shared_ptr<Item> item) {
  co_await EndOfFrame();
  const Ref<TopShopParentEntry> entry(mainPanel->grid->FindEntryForItem(*item));
  // Without a tile the page stays open and just the card is left out.
  if (!entry) co_return DebugUtils::LogWarning("No entry item found for " + item->gameObjectId);
  mainPanel->grid->CenterOnItemEntry(entry);
  // Centring moves the view, and cells far from it are disabled, so the cells around the new
  // position are updated before the tile is used.
  mainPanel->grid->UpdateDisplayList();
  entry->EnableDetails(true);
  co_await store->HandleItem(entry->itemEntry);
}

// Opens the store's first page if the promotion can't be shown.
Routine TopShopLinks::OpenPromotion(std::shared_ptr<DeepLinkPromoAsset> asset) {
  // A missing promotion is treated like type None, which leads to the default tab.
  const PromoType type = asset ? asset->type : PromoType::None;
  if (type == PromoType::ZazUraz_Brand) DebugUtils::LogWarning("Brand category not supported in TopShop 2.0");

  std::shared_ptr<Item> item;
  // For ZazUraz_Item the target must read as a Guid; ZazUraz_ItemById uses its target unchecked.
  // The parsed id serves only as that test, since the request takes the text.
  if (Guid id;
      type == PromoType::ZazUraz_ItemById || (type == PromoType::ZazUraz_Item && ReadText(asset->target, id))) {
    item = co_await LoadItem(asset->target);
  }
  if (type == PromoType::ZazUraz_Category) {
    co_await ShowCategory(asset->category);
  } else {
    co_await (item ? ShowLinkedItem(item) : pages->SetDefaultTab());
  }
}

Routine TopShopLinks::ShowCategory(ItemCategory category) {
  listing->BeginLink();
  TopShopFilterData& page = listing->Filter();
  page.clampContent = true;
  // Also continues after a failure, and then shows the empty list that the loader leaves.
  co_await listing->LoadShelf({EnumConverter::ItemCategoryToZazUrazType(category), category});
  mainPanel->tabs->SetRecommendedTab(mainPanel->CurrentShelf());
  if (category == ItemCategory::ZuzuGear) pages->FilterApparelByBrand();
  // Added after BeginLink, which clears the brands, and before the grid is built from them.
  if (category == ItemCategory::ClubSets) page.selectedBrands.emplace_back("COIN");
  pages->EnterSection(SectionOf(category));
  co_await listing->RebuildGrid();
  if (category == ItemCategory::ZuzuGear) co_await pages->LeaveEmptyPacks();
}

// Taken by value, because the routine can outlast the caller's billboard. An item link without an
// item does nothing, nor do other link types.
Routine TopShopLinks::HandleBillboard(Billboard billboard) {
  if (billboard.linkType == Billboard::LinkType::ZazUrazCategory) {
    co_await ShowBillboardsCategory(billboard);
  } else if (billboard.linkType == Billboard::LinkType::ZazUrazItem && billboard.item) {
    // Billboards have no list, and the card must not page through another tab's list.
    ZazUrazLogic::SetItemList(std::make_shared<ItemList>());
    store->OpenCard(billboard.item);
  }
}

Routine TopShopLinks::ShowBillboardsCategory(Billboard billboard) {
  ZazUrazLogic::SetSelectedItem(nullptr);
  *ZazUrazLogic::selectedMenuBrand = MenuBrandOf(billboard.brandCodes.empty() ? "" : billboard.brandCodes.front());
  co_await OpenPage({DepartmentOfPage(billboard.category), billboard.category}, billboard.brandCodes);
}
