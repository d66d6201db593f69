/*
 * Runs the store as a loop over screens: each step shows one screen, waits until it is done and
 * returns the next, until `Leave` ends the command. The home screen is built here, while the
 * catalogue screens run as child commands. What a screen should show travels in the shared state
 * of `ZazUrazLogic` (shelf, selected brand and item, view type), so a step must write it before it
 * returns the next screen. Clicks, links and promotions all lead to the same set of screen values.
 */
#include "shop/catalogue/classic/ZazUrazCommand.h"

#include "core/strings/StringTable.h"
#include "data/MultiLoader.h"
#include "menu/header/NavbarPanel.h"
#include "net/api/catalogue/GetFeaturedItemsRequest.h"
#include "net/api/catalogue/GetItemRequest.h"
#include "net/api/catalogue/GetItemsByBrandRequest.h"
#include "net/api/catalogue/GetPromosRequest.h"
#include "net/transport/ReloadPlayer.h"
#include "net/transport/Send.h"
#include "services/EventLogic.h"
#include "shop/catalogue/DepartmentTexts.h"
#include "shop/catalogue/PurchaseFlowLogic.h"
#include "shop/catalogue/classic/ZazUrazCoinGearCommand.h"
#include "shop/catalogue/classic/ZazUrazSelectCommand.h"
#include "shop/catalogue/classic/ZazUrazTypeViewCommand.h"
#include "shop/catalogue/classic/panels/ZazUrazHomePanel.h"
#include "shop/promotions/DeepLinkPromoAsset.h"
#include "state/player/PlayerLogic.h"
#include "ui/BackKey.h"
#include "ui/ClickListener.h"
#include "ui/PanelLogic.h"

using ClassicStore::Department;

Routine ZazUrazCommand::RunInternal() {
  ZazUrazLogic::GetPanelTextureGenerator(ZazUrazRecommendedItemDetails::templateName);
  // The first home screen runs before the loop, so that a link set by the caller is still there
  // for `ShowHome` to follow. With `GridView` and the department of balls, for example, it returns
  // `Grid`; the grid then returns `Home`, the loop clears the link, and the real home panel
  // appears.
  Screen screen = co_await Show(Screen::Home);
  while (screen != Screen::Leave) {
    // The home screen follows a pending link, endlessly if the link leads back here.
    if (screen == Screen::Home) *ZazUrazLogic::deepLink = ZazUrazLogic::DeepLink::None;
    screen = co_await Show(screen);
  }
}

RoutineOf<ZazUrazCommand::Screen> ZazUrazCommand::Show(Screen screen) {
  switch (screen) {
    case Screen::Home: co_return co_await RunWithSuspend(ShowHome());
    case Screen::TypeView: co_return co_await ShowTypeView();
    case Screen::Grid: co_return co_await ShowSelection(ZazUrazLogic::ViewType::Grid);
    case Screen::Detail: co_return co_await ShowSelection(ZazUrazLogic::ViewType::Detail);
    case Screen::CoinGear:
    case Screen::CoinItem: co_return co_await ShowCoinGear(screen);
    default:
      // Reached only for `Blank`, since the loop in `RunInternal` stops at `Leave`. The navbar
      // exists by then: `Blank` comes only from `OnDeepLink`, which `ShowHome` calls after
      // creating it.
      OnBackKey(navbarPanel, this, [this] { Exit(); });
      co_await Wait();
      co_return Screen::Leave;
  }
}

void ZazUrazCommand::OnSuspend() {
  SuspendMany({activeCommand});
  PanelLogic::SetPanelVisibility(zazUrazHomePanel, false);
  PanelLogic::SetPanelVisibility(navbarPanel, false);
}

void ZazUrazCommand::OnResume() {
  ResumeMany({activeCommand});
  PanelLogic::SetPanelVisibility(zazUrazHomePanel, true);
  PanelLogic::SetPanelVisibility(navbarPanel, true);
}

void ZazUrazCommand::SetLockInputInternal(bool isLocked) {
  LockWhile(isLocked, lockBelow, {activeCommand});
  if (clicks) clicks->EnableAllButtons(!isLocked);
}

// Counterpart of the `GetPanelTextureGenerator` call at the start of `RunInternal`.
void ZazUrazCommand::Destroyed() { ZazUrazLogic::DestroyPanelTextureGenerator(); }

// Handles the event that the child commands raise around equipping. True suspends the whole store,
// including the active child through `OnSuspend`; false brings it back. Each true needs a later
// false, or the store stays suspended.
void ZazUrazCommand::OnEquipping(bool isEquipping) {
  if (isEquipping) {
    SuspendMany({this});
  } else {
    ResumeMany({this});
  }
}

// ---- Home
RoutineOf<ZazUrazCommand::Screen> ZazUrazCommand::ShowHome() {
  co_await LoadRentalDiscounts();
  // Started without waiting, so the home screen opens no matter when, or whether, this load ends.
  StartRoutine(LoadPlayer(Ref<BaseCommand>(this), PlayerPart::Owned, inSilence));
  if (!navbarPanel) navbarPanel = Own(CreateNavbarPanel());
  // Comes before `LoadRecommendedItems`, so that following a link costs neither of its two
  // requests.
  if (*ZazUrazLogic::deepLink != ZazUrazLogic::DeepLink::None) co_return co_await OnDeepLink();
  if (!co_await LoadRecommendedItems()) co_return Screen::Leave;

  zazUrazHomePanel = Own(CreateZazUrazHomePanel());
  zazUrazHomePanel->Init();
  clicks = zazUrazHomePanel->CreateClickListener();
  const auto clicked = co_await clicks->NextOrBack();
  zazUrazHomePanel->Destroy();
  co_return co_await FollowClick(clicked);
}

Routine ZazUrazCommand::LoadRentalDiscounts() {
  // A discount of 0 counts as not loaded yet, so it is requested again whenever the home screen
  // opens; any other value skips the load.
  if (*PurchaseFlowLogic::rentalPurchaseDiscount != 0) co_return;
  co_await LoadPlayer(Ref<BaseCommand>(this), PlayerPart::Bag,
                      {.message = StringTable::GetExpandedString("webrequest.updateRentalInfo")});
}

// Sends two requests in turn: the promotions, then, only if they arrived, the featured items for
// the player's tier and level. If either fails, the result is false and `ShowHome` leaves the
// store. When only the second fails, `promoList` has already been replaced but the item list has
// not.
RoutineOf<bool> ZazUrazCommand::LoadRecommendedItems() {
  const Ref<BaseCommand> self(this);
  const auto progress = MultiLoader::Create(this);
  progress->Show();
  const auto promos = New<GetPromosRequest>();
  promos->filter = GetPromosRequest::PromoFilter::ZazUraz;
  if (co_await Send(self, promos, StringTable::GetExpandedString("webrequest.gettingpromoitems"))) {
    *ZazUrazLogic::promoList = promos->response;
    const Player& player = *PlayerLogic::CurrentPlayer();
    const auto featured = New<GetFeaturedItemsRequest>(player.tier, player.level);
    if (co_await Send(self, featured, StringTable::GetExpandedString("webrequest.gettingFeaturedItems"))) {
      progress->Destroy();
      ZazUrazLogic::SetItemList(featured->response);
      co_return true;
    }
  }
  MultiLoader::DestroySharedMultiLoader();
  co_return false;
}

RoutineOf<ZazUrazCommand::Screen> ZazUrazCommand::FollowClick(Ref<GameObject> clicked) {
  // Must come first, because the checks below dereference the clicked object.
  if (!clicked) co_return Screen::Home;
  const std::string name = clicked->name;
  if (ClassicStore::IsWayBack(*clicked)) co_return Screen::Leave;
  if (name == "ButtonClubs") co_return OpenDepartment(Department::Clubs);
  if (name == "ButtonBalls") co_return OpenDepartment(Department::Balls);
  if (name == "ButtonAccessories") co_return OpenDepartment(Department::Accessories);
  if (name == "ButtonApparel") co_return OpenDepartment(Department::Apparel);
  if (name == "ButtonCoinGear") co_return Screen::CoinGear;
  if (name == "ButtonBrands") {
    ClassicStore::Enter(Department::Brands);
    const std::string message = StringTable::GetString("webrequest.getbrandlist");
    co_return co_await ClassicStore::LoadBrands(Ref<BaseCommand>(this), message) ? Screen::TypeView : Screen::Leave;
  }
  if (const auto* featured = clicked->Find<ZazUrazFeaturedItem>()) {
    co_return co_await LoadPromoAssetLink(std::make_shared<DeepLinkPromoAsset>(featured->promoAsset));
  }
  if (const auto* card = clicked->Find<ZazUrazRecommendedItem>()) {
    // The list still holds the featured items from `LoadRecommendedItems`; it is dropped before
    // one of them opens in the detail view.
    ZazUrazLogic::SetItemList(nullptr);
    ClassicStore::Choose(card->zazUrazItem);
    co_return Screen::Detail;
  }
  // Any other click builds the home screen anew, with its promotions and featured items loaded
  // again.
  co_return Screen::Home;
}

// Clubs go through the type view first, where the player picks a club type; the other departments
// open their grid directly. Links and promotions come through here as well, so the navigation
// event is logged for them too, not only for the button.
ZazUrazCommand::Screen ZazUrazCommand::OpenDepartment(Department department) {
  if (department == Department::Apparel) {
    EventLogic::LogApparelNavigationEvent("ZazUrazApparelShopButtonClick", "ToZazUraz");
  }
  ClassicStore::Enter(department);
  return department == Department::Clubs ? Screen::TypeView : Screen::Grid;
}

// ---- Links and promotions
RoutineOf<ZazUrazCommand::Screen> ZazUrazCommand::OnDeepLink() {
  using Link = ZazUrazLogic::DeepLink;
  // Only `TypeView` clears the link here. The others leave it set while their screen is open,
  // until `RunInternal` clears it before the next home screen. `GridView` and `DetailView` use the
  // shelf and the selected item as they stand, so whoever sets such a link must set those first.
  switch (*ZazUrazLogic::deepLink) {
    case Link::TypeView: *ZazUrazLogic::deepLink = Link::None; co_return Screen::TypeView;
    case Link::GridView: co_return Screen::Grid;
    case Link::DetailView: co_return Screen::Detail;
    case Link::Apparel: co_return OpenDepartment(Department::Apparel);
    case Link::LinkedPromoAsset:
      if (!*ZazUrazLogic::deepLinkedPromoAsset) co_return Screen::Blank;
      co_return co_await LoadPromoAssetLink(*ZazUrazLogic::deepLinkedPromoAsset);
    default: co_return Screen::Blank;
  }
}

// Returns `Home` if the link is invalid.
RoutineOf<ZazUrazCommand::Screen> ZazUrazCommand::LoadPromoAssetLink(std::shared_ptr<const DeepLinkPromoAsset> link) {
  Guid id;
  switch (link->type) {
    case PromoType::ZazUraz_Brand: co_return co_await OpenBrand(link->target);
    case PromoType::ZazUraz_Category: co_return OpenCategory(*link);
    // The target must read as a `Guid`, and is turned back into text for the request.
    // `ZazUraz_ItemById` passes its target on unchanged.
    case PromoType::ZazUraz_Item: co_return ReadText(link->target, id) ? co_await OpenItem(ToText(id)) : Screen::Home;
    case PromoType::ZazUraz_ItemById: co_return co_await OpenItem(link->target);
    default: co_return Screen::Home;
  }
}

RoutineOf<ZazUrazCommand::Screen> ZazUrazCommand::OpenBrand(std::string target) {
  Guid brandId;
  if (!ReadText(target, brandId)) co_return Screen::Home;
  ClassicStore::Enter(Department::Brands);
  // The target gives only the id of the brand, while the grid needs the whole brand for its title.
  // It is therefore taken from the first of the brand's items. A brand without items, or a first
  // item without a brand, leads to `Home`; a failed request leads to `Leave`.
  const auto request = New<GetItemsByBrandRequest>(brandId);
  if (!co_await Send(this, request, StringTable::GetExpandedString("webrequest.gettingFeaturedItem"))) {
    co_return Screen::Leave;
  }
  const auto& items = request->response->items;
  if (items.empty() || !items.front()->brand) co_return Screen::Home;
  *ZazUrazLogic::selectedBrand = items.front()->brand;
  co_return Screen::Grid;
}

ZazUrazCommand::Screen ZazUrazCommand::OpenCategory(const DeepLinkPromoAsset& link) {
  ItemCategory category = ItemCategory::None;
  if (!ReadText(link.target, category) || category == ItemCategory::None) return Screen::Home;
  const Screen screen = OpenDepartment(EnumConverter::ItemCategoryToZazUrazType(category));
  // Written after `OpenDepartment`, because entering a department with a single category sets the
  // category too and would replace the one from the link.
  ZazUrazLogic::currentShelf->category = category;
  // Coin gear has its own screen, which takes the place of the one that `OpenDepartment` chose.
  return category == ItemCategory::CoinGear ? Screen::CoinGear : screen;
}

RoutineOf<ZazUrazCommand::Screen> ZazUrazCommand::OpenItem(std::string itemId) {
  const auto request = New<GetItemRequest>(itemId);
  if (!co_await Send(this, request, StringTable::GetExpandedString("webrequest.gettingFeaturedItem"))) {
    co_return Screen::Leave;
  }
  const auto item = request->response->item;
  if (!item) co_return Screen::Home;
  *ZazUrazLogic::loadedDepartment = Department::None;  // so that the detail view loads the item's list
  ClassicStore::Choose(item);
  *ZazUrazLogic::viewType = ZazUrazLogic::ViewType::Detail;
  *ZazUrazLogic::selectedBrand = item->brand;
  // `CoinItem` makes `ShowCoinGear` set `jumpToSelectionView`, so the coin gear opens the item
  // chosen above at once.
  co_return item->IsCoinItem() ? Screen::CoinItem : Screen::Detail;
}

// ---- The other screens
Routine ZazUrazCommand::RunChild(Ref<BaseCommand> child) {
  // Set only while the child runs, so that suspending, resuming and locking this command reach the
  // child. Callers keep their own reference and read the child's results afterwards.
  activeCommand = child;
  co_await Call(child);
  activeCommand = nullptr;
}

RoutineOf<ZazUrazCommand::Screen> ZazUrazCommand::ShowTypeView() {
  const auto typeView = ZazUrazTypeViewCommand::Create(this);
  co_await RunChild(typeView);
  co_return typeView->result == ZazUrazTypeViewCommand::Result::Grid ? Screen::Grid : Screen::Home;
}

RoutineOf<ZazUrazCommand::Screen> ZazUrazCommand::ShowSelection(ZazUrazLogic::ViewType viewType) {
  *ZazUrazLogic::viewType = viewType;
  const auto selection = ZazUrazSelectCommand::Create(this);
  selection->EquipPurchasedItem.Add(this, &ZazUrazCommand::OnEquipping);
  co_await RunChild(selection);
  // With this back link the player did not come from the home screen, so the store closes instead
  // of returning there. `ZazUrazSelectCommand::GoBack` makes the same check.
  if (*ZazUrazLogic::backDeepLink == ZazUrazLogic::DeepLink::CountryClub) co_return Screen::Leave;

  // A reference, so the assignments below change the shared shelf that the type view reads next.
  // Selecting an item moves the shelf to that item's department, hence the return to `Brands`.
  // Club sets were reached through the club types, so `ClubSets` becomes `Clubs` and leads to
  // `TypeView`, while `Balls` stays and leads to `Home`.
  Department& department = ZazUrazLogic::currentShelf->department;
  if (selection->CameFromBrands()) department = Department::Brands;
  if (department == Department::ClubSets) department = Department::Clubs;
  co_return department == Department::Clubs || department == Department::Brands ? Screen::TypeView : Screen::Home;
}

RoutineOf<ZazUrazCommand::Screen> ZazUrazCommand::ShowCoinGear(Screen start) {
  const auto coinGear = ZazUrazCoinGearCommand::Create(this);
  coinGear->jumpToSelectionView = start == Screen::CoinItem;
  coinGear->EquipPurchasedItem.Add(this, &ZazUrazCommand::OnEquipping);
  co_await RunChild(coinGear);
  co_return Screen::Home;
}
