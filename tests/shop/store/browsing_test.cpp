/*
 * Takes a player through the store: its pages, filters, comparison, item cards, purchases and
 * links, with the server's replies, faults and clock in the tests' hands. Open and Tap end with
 * Settle, which waits until the store takes input again; steps that bring up an error dialog use
 * Click and settle later, if at all. Listed, Page and Shelf then read the state of the open store
 * directly. ZazUrazLogic and TopShopLogic hold state outside the store's objects, such as the
 * promotion to follow and the chosen brands, so tests can set it before the store opens and check
 * it afterwards.
 */
#include <gmock/gmock.h>

#include "account/signin/LoginLoaderPanel.h"
#include "avatar/EditApparelDeepLink.h"
#include "avatar/editor/EditAvatarAndApparelCommand.h"
#include "core/config/MobileConfigRepository.h"
#include "core/events/ApplicationEventManager.h"
#include "core/settings/PlayerPrefsHelper.h"
#include "core/strings/StringTable.h"
#include "engine/ui/touch/UiInput.h"
#include "menu/TopHomeMenuPanel.h"
#include "menu/TopMainMenuCommand.h"
#include "menu/links/DeepLinkFactory.h"
#include "net/errors/ErrorDialogPanel.h"
#include "play/RoundTest.h"
#include "shop/catalogue/ItemList.h"
#include "shop/promotions/DeepLinkPromoAsset.h"
#include "shop/promotions/OfferBundles.h"
#include "shop/store/TopShopData.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/browse/TopShopCommand.h"
#include "shop/store/browse/TopShopItemGrid.h"
#include "shop/store/browse/TopShopMainPanel.h"
#include "shop/store/card/TopShopDetailCardCommand.h"
#include "shop/store/offers/SetOfTheWeekCommand.h"
#include "shop/store/offers/TopShopMyOffersPanel.h"
#include "shop/store/tiles/TopShopBundleCardEntry.h"
#include "shop/store/tiles/TopShopItemEntry.h"
#include "shop/store/tiles/TopShopItemStatusEntry.h"
#include "shop/store/tiles/TopShopParentEntry.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/session/PushedEvents.h"

using testing::Contains;
using testing::Not;

namespace {
struct Browsing : RoundTest {
  using Names = std::vector<std::string>;

  void Open(const DeepLinkPtr& link) {
    GoHome();
    Find<TopMainMenuCommand>()->DispatchDeepLink(link);
    Await<TopShopCommand>();
    Settle();
  }
  void OpenAt(const char* target) { Open(DeepLinkFactory::CreateDeepLinkTarget(target)); }
  // The first pause gives a tap the time to lock the input, or the wait could end before the work
  // has begun. Having no store also ends the wait, so this works after steps that close it.
  void Settle() {
    Pass(0.2);
    RunUntil([&] { return !Find<TopShopCommand>() || !Find<TopShopCommand>()->IsInputLocked(); });
    Pass(0.3);
  }
  void Tap(const std::string& name) {
    Click(name);
    Settle();
  }
  // Renames the outer place for the length of the tap, so that the name leads to the tile inside,
  // and then restores it for later taps. The tile has to be visible.
  void TapTile(int index) {
    Seen("ItemEntry_" + std::to_string(index))->name = "Place";  // the tile inside has the same name
    Tap("ItemEntry_" + std::to_string(index));
    Seen("Place")->name = "ItemEntry_" + std::to_string(index);
  }
  void PressBack() {
    ApplicationEventManager::PressBackKey();
    Settle();
  }
  // One Back has to be enough, so cards and other overlays must be closed first.
  void Leave() {
    PressBack();
    Await<TopHomeMenuPanel>();
  }
  // Lets six seconds pass, in short steps. Countdowns go on meanwhile, which a test with an ending
  // sale has to allow for.
  void Look(const std::string& name, int width = 1334, int height = 750) {
    for (int frame = 0; frame < 60; ++frame) Pass(0.1);  // the pictures are on their way
    Photograph("store-" + name, width, height);
  }
  // Changes a copy of the current variables, so the others keep their values. Callers do this
  // before they open the store.
  template <class Change>
  void Configure(const Change& change) {
    GoHome();
    MobileConfigVars vars = MobileConfigRepository::Vars();
    change(vars);
    MobileConfigRepository::Add(vars);
  }

  // Includes inactive places, so the whole page is listed and not just what is in view. The order
  // is that of the object tree, and the tests of sorting rely on it.
  std::vector<std::shared_ptr<Item>> Listed() {
    std::vector<std::shared_ptr<Item>> items;
    for (const auto* place : world.Root()->FindAllInChildren<TopShopParentEntry>(GameObject::Search::All)) {
      items.push_back(place->currentItem);
    }
    return items;
  }
  Names ListedNames() {
    Names names;
    for (const auto& item : Listed()) names.push_back(item->name);
    return names;
  }
  // Like Shelf, this can only be called while the store is open.
  ItemCategory Page() { return Shelf().category; }
  ZazUrazLogic::Shelf Shelf() { return Find<TopShopCommand>()->shopData->filterData.shelf; }
};

TEST_F(Browsing, EndedSaleIsReplacedByTheNextSale) {
  GoHome();
  Click("ButtonZazUraz");
  Await<TopShopCommand>();
  Settle();
  Tap("TabDeals");  // the department's tab opens the same page
  Tap("TabFlashSales");
  ASSERT_FALSE(Listed().empty());
  const Names before = ListedNames();
  const double left = *Listed().front()->discount->secondsRemaining;
  // The server goes past the end of the sale, while the client stops eight seconds before it. The
  // picture takes six of these, so the sale ends within the wait that follows: with 100.5 seconds
  // left the server moves by 102 and the client by 92.5.
  server.LetTimePass(int(left) + 2);
  world.Step(left - 8);
  Look("last-seconds-of-a-sale");
  const int calls = CallsOf("/zazuraz/items/category/Sales");
  server.Fault("operation=/zazuraz/items/category/Sales&kind=status&value=500&times=0");
  // Two more requests mean that the store tries again by itself after a failure. Meanwhile the old
  // items stay, without a dialog.
  RunUntil([&] { return CallsOf("/zazuraz/items/category/Sales") > calls + 1; });
  EXPECT_EQ(ListedNames(), before);
  EXPECT_FALSE(Find<ErrorDialogPanel>());
  for (const auto* badge : world.Root()->FindAllInChildren<TopShopItemStatusEntry>()) {
    EXPECT_FALSE(badge->gameObject->IsActiveInTree()) << "sale badges should disappear when the sale is over";
  }
  server.Post(server.Http() + "/control/clear", "");
  // The list has to be filled as well as different, since an empty one would also differ.
  RunUntil([&] { return !Listed().empty() && ListedNames() != before; });
  Look("next-sale");
  EXPECT_TRUE(std::ranges::all_of(Listed(), [](const auto& item) { return item->IsOnSale(); }));
}

TEST_F(Browsing, EveryPageListsItsOwnItems) {
  GoHome();
  TopShopLogic::preferences->selectedBrands = {"JEX"};  // left over from another page
  Click("ButtonZazUraz");
  Await<TopShopCommand>();
  Settle();
  EXPECT_EQ(Page(), ItemCategory::Sales);
  EXPECT_FALSE(Listed().empty());
  Look("sales");

  using enum ItemCategory;
  // The order counts, because each page's names must differ from those of the page before.
  // TabApparelDepartment and TabFoxwind have the same category, so only the names show that the
  // second tap did something.
  const std::pair<const char*, ItemCategory> pages[] = {{"TabRecommendations", Recommended},
                                                        {"TabClubs", Drivers},
                                                        {"TabWoodHybrids", Woods_Hybrids},
                                                        {"TabIrons", Irons},
                                                        {"TabWedges", Wedges},
                                                        {"TabPutters", Putters},
                                                        {"TabSets", ClubSets},
                                                        {"TabBallsDepartment", PremiumBalls},
                                                        {"TabSponsoredBalls", SponsoredBalls},
                                                        {"TabApparelDepartment", ZuzuGear},
                                                        {"TabFoxwind", ZuzuGear},
                                                        {"TabOther", BallEffects},
                                                        {"TabEnhancements", Enhancements},
                                                        {"TabMemberships", Subscriptions}};
  for (const auto& [tab, category] : pages) {
    const Names before = ListedNames();
    Tap(tab);
    Look(tab);
    EXPECT_EQ(Page(), category) << tab;
    EXPECT_FALSE(Listed().empty()) << tab;
    EXPECT_NE(ListedNames(), before) << tab;
  }
  const int calls = CallsOf("/zazuraz/items/category/Subscriptions");
  Tap("TabMemberships");
  // A page that is already open and loaded is not requested again.
  EXPECT_EQ(CallsOf("/zazuraz/items/category/Subscriptions"), calls);
  Leave();
}

TEST_F(Browsing, PassesPageOffersClubsToPlayersWithoutAClub) {
  GoHome();
  PlayerLogic::CurrentPlayer()->csCountryClubId = 0;
  OpenAt("OtherPasses");
  EXPECT_TRUE(Listed().empty());
  // An empty list here stands for an offer of the clubs, not for a search without results.
  EXPECT_FALSE(Seen("noSearchResults"));
  Look("passes", 1334, 615);
  // Kept from before the tap, since Find may no longer reach a store that has closed.
  const Ref<TopShopCommand> store(Find<TopShopCommand>());
  Tap("ButtonCountryClub");
  EXPECT_EQ(store->result, TopShopCommand::Result::CountryClub);
}

TEST_F(Browsing, NewPlayerSeesTheUnlockLevelAndCanShowLockedClubs) {
  StartClient("Tilly", "trained3");
  RunUntil([&] { return Find<TopMainMenuCommand>() != nullptr; });
  OpenAt("ClubsDrivers");
  EXPECT_TRUE(Listed().empty());
  EXPECT_TRUE(Reads("From level 2"));
  Tap("AnyClickButton");
  Look("only-locked", 1334, 615);
  Tap("ButtonShowLocked");
  EXPECT_FALSE(Listed().empty());
  EXPECT_FALSE(Seen("onlyLocked"));
  Tap("TabPutters");
  EXPECT_FALSE(Listed().empty()) << "the next page should also show locked clubs";
  TapTile(0);
  AwaitText("From level");
  Look("locked-card");
}

TEST_F(Browsing, DistancesHaveTheirUnitAndFollowTheOption) {
  for (const auto& [unit, name] :
       {std::pair(OptionsLogic::Unit::Standard, " yds"), {OptionsLogic::Unit::Metric, " m"}}) {
    GoHome();
    OptionsLogic::Options().unitMeasurement.Set(unit);
    OpenAt("ClubsDrivers");
    TapTile(0);
    RunUntil([&] { return Seen("attributeValue"); });
    EXPECT_THAT(TextOf("attributeValue"), testing::EndsWith(name));
    Look(std::string("distance-in") + name, 1334, 615);
    PressBack();
    Leave();
  }
}

TEST_F(Browsing, BillboardsOpenTheirItemOrCategory) {
  Configure([](MobileConfigVars& vars) { vars.settings.displayFlashSalesIfTheyExist = false; });
  OpenAt("Specials");
  Look("billboards");
  Tap("BillboardEntry_1");
  Click("ButtonCloseCard");
  Settle();
  EXPECT_TRUE(Listed().empty());
  Tap("BillboardEntry_2");
  EXPECT_EQ(Page(), ItemCategory::PremiumBalls);
  EXPECT_EQ(Shelf().department, ZazUrazLogic::ZazUrazDepartment::Balls);
  EXPECT_TRUE(Seen("TabSponsoredBalls"));
  EXPECT_FALSE(Listed().empty());
  Tap("TabDeals");
  const auto cards = world.Root()->FindAllInChildren<TopShopBundleCardEntry>();
  Find<TopShopCommand>()->ClickOn(cards.back()->purchaseButton->gameObject);  // opens the sets of one brand
  Settle();
  for (const auto& item : Listed()) EXPECT_EQ(item->brand->brandCode, "DUNEWAY");
  Tap("TabWedges");
  EXPECT_FALSE(Listed().empty()) << "the billboard's brand should not filter other pages";
  Leave();

  server.Fault("operation=/zazuraz/billboards&kind=status&value=500&times=0");
  Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<ZazUrazDeepLink>());
  // Without billboards the store does not stay open, and closing the dialog leads back home.
  CloseDialog();
  Await<TopHomeMenuPanel>();
}

TEST_F(Browsing, TheGridFollowsSortsAndFilters) {
  OpenAt("ClubsDrivers");
  // The reference for the rest of the test: recommended order, with locked and owned clubs hidden.
  const Names loaded = ListedNames();
  Tap("QuickSortDistance");
  EXPECT_NE(ListedNames(), loaded);
  Tap("QuickSortRecommended");
  EXPECT_EQ(ListedNames(), loaded);

  Click("ButtonFilter");
  // Back throws the choice away; the list changes only with ButtonApply.
  Click("HideLocked");
  PressBack();
  EXPECT_EQ(ListedNames(), loaded);
  EXPECT_TRUE(PlayerPrefsHelper::HasValue("topshop.gifting"));

  Click("ButtonFilter");
  // The first two clicks switch the hiding off, so the list grows. Of the two sort orders the
  // later click wins, which makes the prices fall.
  for (const char* choice : {"HideLocked", "HideOwned", "SortPriceLowToHigh", "SortPriceHighToLow"}) Click(choice);
  Look("filter");
  const std::string count = TextOf("itemFilterCountLabel");
  Tap("ButtonApply");
  EXPECT_GT(Listed().size(), loaded.size());
  // The space after the number makes the match complete: a list of 12 does not accept a label that
  // starts with 120.
  EXPECT_THAT(count, testing::StartsWith(std::to_string(Listed().size()) + " "));
  EXPECT_TRUE(std::ranges::is_sorted(Listed(), std::greater(), [](const auto& item) { return item->Price(); }));
  Look("locked", 1334, 615);
  Look("tall", 1024, 768);

  Click("ButtonFilter");
  Click("BrandDuneway");
  Tap("ButtonApply");
  Tap("TabIrons");  // page tabs keep the filter, department tabs reset it
  for (const auto& item : Listed()) EXPECT_EQ(item->brand->brandCode, "DUNEWAY");
  Tap("TabDrivers");
  Tap("TabClubs");
  EXPECT_EQ(ListedNames(), loaded);
  // The department tab lifts the filter from the list, yet the chosen brand stays in the
  // preferences.
  EXPECT_EQ(TopShopLogic::preferences->selectedBrands, Names{"DUNEWAY"});

  Tap("TabIrons");
  const Names recommended = ListedNames();
  Click("ButtonFilter");
  Click("SortPriceHighToLow");
  Tap("ButtonApply");
  Tap("TabDrivers");
  Tap("TabIrons");
  // The sort order chosen for the irons survives a visit to the drivers, until
  // QuickSortRecommended replaces it.
  EXPECT_NE(ListedNames(), recommended);
  Tap("QuickSortRecommended");
  EXPECT_EQ(ListedNames(), recommended);
}

TEST_F(Browsing, TwoPicksAreCompared) {
  OpenAt("ClubsDrivers");
  Tap("ToggleCompare");
  TapTile(1);
  EXPECT_FALSE(Find<TopShopDetailCardCommand>());
  Look("compare");
  TapTile(2);
  Await<TopShopDetailCardCommand>();
  Look("compared");
  PressBack();
  EXPECT_FALSE(Find<TopShopDetailCardCommand>());
  // Back drops the second pick and keeps the first, so another tile can be compared with it.
  // Switching the comparison off clears that one too.
  EXPECT_TRUE(ZazUrazLogic::IsSelectedComparisonItem(*Listed()[1]));
  EXPECT_FALSE(ZazUrazLogic::IsSelectedComparisonItem(*Listed()[2]));
  Tap("ToggleCompare");
  EXPECT_FALSE(*ZazUrazLogic::selectedEntry1);
  EXPECT_EQ(Page(), ItemCategory::Drivers);
}

TEST_F(Browsing, AFailedPageIsEmptyAndLoadsAtTheNextTap) {
  OpenAt("ClubsDrivers");
  server.Fault("operation=/zazuraz/items/category/Irons&kind=status&value=500&times=0");
  // Click instead of Tap, because the error dialog comes first and the store settles after it is
  // closed.
  Click("TabIrons");
  CloseDialog();
  Settle();
  EXPECT_TRUE(Listed().empty());
  EXPECT_TRUE(Seen("noSearchResults"));
  Look("empty");
  server.Post(server.Http() + "/control/clear", "");
  // The tab is already chosen, but a failed page counts as not loaded and is requested again.
  Tap("TabIrons");
  EXPECT_FALSE(Listed().empty());
  EXPECT_FALSE(Seen("noSearchResults"));
}

TEST_F(Browsing, LinksAndPromotionsOpenTheItemOverItsPage) {
  // Closing the card first proves that it was open. The selected item outlives it, and more than
  // one entry shows that the whole page was loaded underneath and not just the linked item.
  const auto expectCard = [&](const std::string& gameObjectId, ItemCategory page) {
    Click("ButtonCloseCard");
    Settle();
    EXPECT_EQ((*ZazUrazLogic::selectedItem)->gameObjectId, gameObjectId);
    EXPECT_EQ(Page(), page);
    EXPECT_GT(Listed().size(), 1U);
  };
  Open(DeepLinkFactory::GetDeepLinkForURL("zuzu://zazuraz/item/JEX_16_01_Putter"));
  expectCard("JEX_16_01_Putter", ItemCategory::Putters);
  Leave();
  Open(DeepLinkFactory::GetDeepLinkForURL("zuzu://zazuraz/item/JEX_BAG_HARBOUR"));
  Click("ButtonCloseCard");
  Settle();
  EXPECT_TRUE(Seen("TabEnhancements")) << "a bag should open the page of enhancements";
  Leave();
  Open(DeepLinkFactory::GetDeepLinkForURL("zuzu://BallsPremium"));
  EXPECT_EQ(Page(), ItemCategory::PremiumBalls);
  EXPECT_FALSE(Listed().empty());
  Leave();

  // The promotion is passed through ZazUrazLogic, and the dispatched link carries none of it.
  // Opening the store uses it up, so a later visit starts on the usual page.
  const auto openPromotion = [&](std::shared_ptr<DeepLinkPromoAsset> asset) {
    *ZazUrazLogic::deepLink = ZazUrazLogic::DeepLink::Apparel;
    *ZazUrazLogic::deepLinkedPromoAsset = std::move(asset);
    GoHome();
    Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<ZazUrazDeepLink>());
    EXPECT_FALSE(*ZazUrazLogic::deepLinkedPromoAsset) << "a followed promotion should not open again at the next visit";
    Settle();
  };
  openPromotion(std::make_shared<DeepLinkPromoAsset>(PromoType::ZazUraz_ItemById, "JEX_BALL_STARLING_OPTION_SET"));
  expectCard("JEX_BALL_STARLING_OPTION_SET", ItemCategory::PremiumBalls);
  Leave();
  openPromotion(std::make_shared<DeepLinkPromoAsset>(PromoType::ZazUraz_Category, ItemCategory::ZuzuGear));
  EXPECT_EQ(Page(), ItemCategory::ZuzuGear);
  Leave();
  // Without a promotion the Apparel value alone has no effect, and the store opens on its sales.
  openPromotion(nullptr);
  EXPECT_EQ(Page(), ItemCategory::Sales);
  Tap("TabClubs");
  EXPECT_EQ(Page(), ItemCategory::Drivers);
}

TEST_F(Browsing, BackReturnsToTheWardrobe) {
  GoHome();
  Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<EditApparelDeepLink>());
  Await<EditAvatarAndApparelCommand>();
  Pass(2);
  Click("ButtonHeaderApparelStore");
  Await<TopShopCommand>();
  Settle();
  PressBack();
  Await<EditAvatarAndApparelCommand>();
  RunUntil([&] { return Seen("ButtonHeaderApparelStore"); });
}

TEST_F(Browsing, APurchaseReloadsThePageAfterItsReceipt) {
  for (const char* tab : {"TabDrivers", "TabRecommendations", "TabFlashSales"}) {
    SCOPED_TRACE(tab);
    OpenAt("ClubsDrivers");
    // A tab of another department may not be in view from the drivers, and TabDeals opens the
    // department that has it.
    if (!Seen(tab)) Tap("TabDeals");
    Tap(tab);
    const ItemCategory page = Page();
    const auto items = Listed();
    // Coin items, groups and anything but clubs count as 99999, so the minimum is a single club as
    // long as the page has one.
    const auto cheapest = std::ranges::min_element(items, {}, [](const auto& item) {
      return item->itemType == ItemType::Club && item->groupItems.empty() && !item->IsCoinItem() ? item->Price()
                                                                                                 : 99999;
    });
    ASSERT_NE(cheapest, items.end());
    for (const auto* place : world.Root()->FindAllInChildren<TopShopParentEntry>()) {
      if (place->currentItem == *cheapest) UiInput::Click(place->itemContainer);
    }
    Click("ButtonPurchase");
    // Delays the purchase so that Back arrives before the answer. The receipt still has to come.
    server.Fault("operation=/zazuraz/item/" + ToText((*cheapest)->id) + "/purchase&kind=delay&value=200");
    Click("ButtonGetItem");
    PressBack();  // while the purchase is on its way
    Click("ButtonCloseReceipt");
    RunUntil([&] { return !Find<TopShopDetailCardCommand>(); });
    Settle();
    EXPECT_EQ(Page(), page);
    EXPECT_THAT(ListedNames(), Not(Contains((*cheapest)->name)));
    EXPECT_FALSE(Listed().empty());
    Leave();
  }
}

TEST_F(Browsing, MyOffersStartWithTheRentedClub) {
  StartClient("Lars", "rented4");
  RunUntil([&] { return Seen("ButtonMyOffers"); });  // on the notice about an ended rental
  Pass(2);
  Click("ButtonMyOffers");
  Await<TopShopCommand>();
  Settle();
  Tap("TabRecommendations");
  Look("renters-offers");
  const auto* offers = Find<TopShopMyOffersPanel>();
  ASSERT_TRUE(offers);
  // The search returns the first place, which has to be the rented club with its discount.
  const auto* rented = offers->billboardGrid->FindInChildren<TopShopParentEntry>();
  ASSERT_TRUE(rented && rented->currentItem->discount);
  // A rental does not count as ownership, or the club would not be offered.
  EXPECT_FALSE(TopShopLogic::AllItemsInGroupOwned(*rented->currentItem));

  const Ref<TopShopMyOffersPanel> before(Find<TopShopMyOffersPanel>());
  PlayerLogic::PlayerUpdate();
  Settle();
  // The update replaces the panel: the old reference is empty and Find returns a new one. With an
  // offer open this has to wait, as the next test shows.
  EXPECT_FALSE(before);
  EXPECT_TRUE(Find<TopShopMyOffersPanel>());
}

TEST_F(Browsing, OpenOfferSurvivesPlayerUpdatesUntilBackIsPressed) {
  OfferBundles(server);
  StartClient("Sammy", "starter3");
  OpenAt("Recommended");
  Tap("TabRecommendations");
  RunUntil([&] { return Seen("3_StarterBundle"); });
  Look("starter-offers");
  const Ref<TopShopMyOffersPanel> before(Find<TopShopMyOffersPanel>());
  Tap("3_StarterBundle");
  PlayerLogic::PlayerUpdate();
  Settle();
  // The same panel is still there, because replacing it would close the open offer. Back closes
  // the offer and lets the waiting update through.
  EXPECT_TRUE(before && Seen("Button_Close"));
  PressBack();
  EXPECT_FALSE(before);
  EXPECT_TRUE(Find<TopShopMyOffersPanel>());
}

TEST_F(Browsing, TileShowsWhetherTheItemIsOwnedRentedOrSoldOut) {
  OpenAt("ClubsDrivers");
  const auto list = std::make_shared<ItemList>();
  // Copies a loaded driver under a new id and name. The list holds pointers, so the returned
  // reference stays good while more items are added.
  const auto add = [&, driver = Listed().front()](const char* name) -> Item& {
    list->AddElement(driver->ShallowCopy());
    Item& item = *list->items.back();
    item.id = Guid::New();
    item.name = name;
    return item;
  };
  // Zero seconds left stands for a club that is owned, and more than zero for a rental. The
  // reference date lies a second back, so the rental has already begun to run down.
  const auto hold = [](Item& item, double secondsLeft) -> Item::Inventory& {
    Item::Inventory& held = item.inventory.emplace_back();
    held.id = item.id;
    held.rentalSecondsRemaining = secondsLeft;
    held.referenceDate = DateTime::UtcNow() - TimeSpan::FromSeconds(1);
    return held;
  };
  Item& owned = add("Owned");
  hold(owned, 0).isEquipped = true;
  owned.discount.emplace().secondsRemaining = 140'000;  // With a flash sale, the tile has three badges at the bottom.
  Item& rented = add("Borrowed");
  hold(rented, 7200);
  rented.discount.emplace().activationEvent = Discount::ActivationEvent::PostRentalDiscount;
  rented.discount->amount = 20;
  Item& gone = add("Gone");
  gone.isLimitedApparelItem = true;
  gone.itemsRemaining = 0;
  gone.price = gone.priceRetail = 40;
  gone.utcNextRefreshTime = DateTime::UtcNow() + TimeSpan::FromHours(2);
  Item& complete = add("Complete");
  complete.isLimitedApparelItem = complete.isMaxedApparelItem = true;
  complete.price = complete.priceRetail = 40;
  add("For sale");
  ZazUrazLogic::SetItemList(list);
  auto* panel = Find<TopShopMainPanel>();
  // Shows the new list on the current page; owned items have to be let in, or their tiles would be
  // missing.
  panel->StartRoutine(panel->ChangeMainCategory({.hideOwned = false}));
  Look("marks");

  // Returns one name per matching label, so a list with a single name also rules out a mark shown
  // twice on the same tile.
  const auto tellers = [&](const char* key) {
    Names names;
    for (const auto* tile : panel->gameObject->FindAllInChildren<TopShopItemEntry>()) {
      // Hidden, because the discount band of a rented club shows only the time left.
      const bool isOnBand = std::string_view(key) == "Generic.RentalBonus";
      for (const Label* label : tile->gameObject->FindAllInChildren<Label>(isOnBand ? GameObject::Search::All
                                                                                    : GameObject::Search::Active)) {
        if (label->Text() == StringTable::GetExpandedString(key)) names.push_back(tile->currentItem->name);
      }
    }
    return names;
  };
  EXPECT_EQ(tellers("zazurazOwned"), Names{"Owned"});
  EXPECT_EQ(tellers("TopShop.InUse"), Names{"Owned"});
  EXPECT_EQ(tellers("Generic.Rental"), Names{"Borrowed"});
  EXPECT_EQ(tellers("Generic.RentalBonus"), Names{"Borrowed"});
  EXPECT_EQ(tellers("zazurazSoldOut"), Names{"Gone"});
  EXPECT_EQ(tellers("Equipment.Maxed"), Names{"Complete"});
}

TEST_F(Browsing, StoreClosesWhenGearProgressCannotLoad) {
  OpenAt("ClubsDrivers");
  server.Fault("operation=GetGearProgress&kind=status&value=500&times=0");
  Click("TabApparelDepartment");
  // Unlike a page of items that fails to load, this one ends the visit to the store once the
  // dialog is closed.
  CloseDialog();
  Await<TopHomeMenuPanel>();
  EXPECT_FALSE(Find<TopShopCommand>());
}

TEST_F(Browsing, WithoutMyOffersTheRecommendationsAreAGrid) {
  Configure([](MobileConfigVars& vars) { vars.enableMyOffers = vars.settings.displayFlashSalesIfTheyExist = false; });
  OpenAt("Recommended");
  EXPECT_FALSE(Find<TopShopMyOffersPanel>());
  EXPECT_EQ(Page(), ItemCategory::Recommended);
  EXPECT_GT(Find<TopShopItemGrid>()->TotalEntries(), 0);
}

TEST_F(Browsing, ALongPageHasTilesOnlyNearTheViewHoweverItIsMoved) {
  OpenAt("ClubsDrivers");
  const auto list = std::make_shared<ItemList>();
  for (int i = 0; i < 200; ++i) {
    list->AddElement(Listed().front()->ShallowCopy());
    list->items.back()->id = Guid::New();
  }
  ZazUrazLogic::SetItemList(list);
  auto* panel = Find<TopShopMainPanel>();
  panel->StartRoutine(panel->ChangeMainCategory({}));
  Pass(0.5);
  // Jumps from the first item to the middle, to the very last and back near the start, so tiles
  // have to be set up and cleared in both directions.
  for (const std::size_t index : {0U, 120U, 199U, 3U}) {
    const TopShopParentEntry* place = panel->grid->FindEntryForItem(*list->items[index]);
    panel->grid->CenterOnItemEntry(place);
    Pass(0.3);
    EXPECT_TRUE(place->HasItemEnabled()) << index;
    EXPECT_TRUE(panel->gameObject->FindInChildren<ScrollView>()->IsInView(place->gameObject)) << index;
    // Inactive tiles count too, so hidden ones cannot pile up unseen: 200 places share at most 13
    // tiles.
    EXPECT_LE(world.Root()->FindAllInChildren<TopShopItemEntry>(GameObject::Search::All).size(), 13U) << index;
  }
}

TEST_F(Browsing, TheSetOfTheWeekFetchesEachClubOnce) {
  GoHome();
  const auto set = SetOfTheWeekCommand::Create(nullptr, "breeze");
  set->Run();
  // The return to Club_1 must not fetch its item a second time.
  for (const char* club : {"Club_1", "Club_0", "Club_1"}) {
    Click(club);
    Pass(2);
  }
  Look("set-of-the-week");
  EXPECT_EQ(CallsOf("/zazuraz/item/JEX_BREEZE_Wood"), 1);
  server.Fault("operation=/zazuraz/item/JEX_BREEZE_Hybrid&kind=status&value=500&times=0");
  Click("Club_2");
  CloseDialog();
  // A failed fetch ends the whole command once the dialog is closed.
  RunUntil([&] { return !set->IsRunning(); });
}
}  // namespace

TEST_F(Browsing, UrgentNewsOpensFirstAndReturnsToThePreviousScreen) {
  // Does not wait like Open, so the news can arrive while the screen is still loading.
  const auto follow = [&](const char* target) {
    Find<TopMainMenuCommand>()->DispatchDeepLink(DeepLinkFactory::CreateDeepLinkTarget(target));
  };
  // The message is marked as pending and its reply prepared before the event is raised, because
  // raising it makes the client ask for the message.
  const auto announce = [&] {
    PlayerLogic::AddPendingMessageId("news", true);
    server.NextReply("GetMessage", R"(<response ERR="0"><Message MessageId="news" IsUrgent="1" Name="cup"
        Header="The cup begins" LinkType="0" LinkText="Play" JSON=""/></response>)");
    SessionLogic::onUrgentMessage->Raise();
    Await<LoginLoaderPanel>();
    Pass(2);
  };
  GoHome();
  Pass(1);
  follow("ClubsDrivers");
  announce();  // while the store loads
  PressBack();
  EXPECT_FALSE(Find<LoginLoaderPanel>());
  // Back has closed the news only; the store underneath is still running.
  EXPECT_TRUE(Find<TopShopCommand>()->IsRunning());
  Leave();

  follow("Clash");  // an event that isn't running
  Await<ErrorDialogPanel>();
  // The news arrives while the error dialog is open, and both have to be closed before the home
  // screen returns.
  announce();
  CloseDialog();
  Click("ButtonClose");
  Await<TopHomeMenuPanel>();
}

TEST_F(Browsing, ApparelOpensOnABrandWhenThereAreNoPacks) {
  StartClient("Theo", "tours3");
  GoHome();
  *ZazUrazLogic::deepLink = ZazUrazLogic::DeepLink::Apparel;
  *ZazUrazLogic::deepLinkedPromoAsset =
      std::make_shared<DeepLinkPromoAsset>(PromoType::ZazUraz_Category, ItemCategory::ZuzuGear);
  Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<ZazUrazDeepLink>());
  Await<TopShopCommand>();
  Click("AnyClickButton");
  Settle();
  Look("clothes-of-a-new-player");
  EXPECT_FALSE(Listed().empty());
  // Coming back through the department tab has to fill the page too, not just the promotion's
  // link.
  Tap("TabClubs");
  Tap("TabApparelDepartment");
  EXPECT_FALSE(Listed().empty());
}
