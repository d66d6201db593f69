/*
 * Checks which item, price and availability the store derives from a displayed item, its options
 * and the player's inventory. The fixture builds items in memory, turns them into options and
 * wraps them with the displayed item for a TopShopData. Tests then change the choice, the
 * inventory or the discount and read the derived answers again. Ownership is matched by id, so
 * inventory entries reuse the ids of options or group members.
 */
#include "net/SignedInTest.h"
#include "net/api/inventory/PurchaseItemRequest.h"
#include "shop/store/TopShopData.h"
#include "shop/store/TopShopLogic.h"

namespace {
struct StoreRules : SignedInTest {
  template <class Kind>
  static std::shared_ptr<Kind> Make(ItemType type) {
    const auto item = std::make_shared<Kind>();
    item->id = Guid::New();
    item->itemType = type;
    return item;
  }
  static ItemGroupItem Option(const std::shared_ptr<Item>& item, const std::string& key) {
    ItemGroupItem option;
    option.item = item;
    option.itemGuid = item->id;
    option.itemGroupKey = key;
    return option;
  }
  // Type "SW" gives a wedge and anything else a driver. The loft is recorded just as part of
  // gameClubType: "SW" with 52 gives "SW52", and a driver without a loft gives "Driver0".
  static std::shared_ptr<Item::Club> Club(const std::string& type, const std::string& color = "", int loft = 0) {
    const auto club = Make<Item::Club>(ItemType::Club);
    club->itemCategory = type == "SW" ? ItemCategory::Wedges : ItemCategory::Drivers;
    club->clubType = type;
    club->color = color;
    club->gameClubType = type + std::to_string(loft);
    return club;
  }
  static std::shared_ptr<ItemWrapper> Wrap(std::shared_ptr<Item> item, std::vector<ItemGroupItem> options) {
    const auto wrapper = std::make_shared<ItemWrapper>();
    wrapper->item = std::move(item);
    wrapper->itemGroupItems = std::move(options);
    return wrapper;
  }
};

TEST_F(StoreRules, ChosenOptionsDetermineTheOrderedItem) {
  std::vector<ItemGroupItem> wedges;
  for (const std::string color : {"Chrome", "Black"}) {
    // The nested loops fix the order that the indexes below rely on: 0 is Chrome 52, 1 is Chrome
    // 56, 2 is Black 52 and 3 is Black 56.
    for (const int loft : {52, 56}) wedges.push_back(Option(Club("SW", color, loft), color + std::to_string(loft)));
  }
  TopShopData wedge;
  wedge.SetItemWrapper(Wrap(Club("SW"), wedges));
  wedge.Choose(wedges[1]);
  // This takes the colour of the given option but keeps the chosen loft: Chrome 56, then the
  // colour of Black 52, leads to the id of Black 56.
  wedge.ChooseColor(wedges[2]);
  EXPECT_EQ(wedge.Chosen().id, wedges[3].itemGuid);
  EXPECT_EQ(wedge.Chosen().groupKey, "Black52");

  const auto pass = Make<Item::Snack>(ItemType::Snack);
  TopShopData passes;
  passes.SetItemWrapper(Wrap(pass, {{.itemGroupKey = "5 passes", .price = 175, .priceRetail = 185}}));
  EXPECT_EQ(passes.Chosen().item, pass) << "an option without its own item should order the displayed item";
  EXPECT_EQ(passes.Chosen().PriceIn(CheckoutAisle::Gift), 175);

  const std::vector colors{Option(Club("Driver"), "Copper"), Option(Club("Driver"), "Slate")};
  TopShopData driver;
  driver.SetItemWrapper(Wrap(Club("Driver"), colors));
  driver.Choose(colors[1]);
  EXPECT_EQ(driver.Chosen().id, colors[1].itemGuid);
  EXPECT_FALSE(driver.Chosen().groupKey);

  const auto ball = Make<Item::Ball>(ItemType::Ball);
  const std::vector sleeves{Option(Make<Item::Ball>(ItemType::Ball), "White"),
                            Option(Make<Item::Ball>(ItemType::Ball), "Pink")};
  TopShopData balls;
  balls.SetItemWrapper(Wrap(ball, sleeves));
  // Balls are ordered under the id of the displayed ball. The chosen sleeve travels as the group
  // key instead, so choosing Pink leaves the id unchanged.
  balls.Choose(sleeves[1]);
  balls.purchaseAmount = 3;
  EXPECT_EQ(balls.Chosen().id, ball->id);
  EXPECT_EQ(balls.ItemToPurchase()->groupKey, "Pink");
  EXPECT_EQ(balls.ItemToPurchase()->quantity, 3);
}

TEST_F(StoreRules, AGroupIsOwnedOrRentedOnlyAsAWhole) {
  const auto wedge = Club("SW");
  wedge->groupItems = {Guid::New(), Guid::New()};
  struct Case {
    std::vector<double> rentalSeconds;  // one for each group member that the player has; 0: owned
    bool isOwned, isRented;
  };
  // A group with one of its two members missing, or with one owned and one rented, counts as
  // neither owned nor rented.
  for (const Case& one : {Case{{}, false, false}, Case{{0}, false, false}, Case{{0, 0}, true, false},
                          Case{{0, 60}, false, false}, Case{{60, 60}, false, true}}) {
    wedge->inventory.clear();
    for (const double seconds : one.rentalSeconds) {
      // The inventory's size before the push is the index of the next group member, so a case may
      // list at most two entries.
      wedge->inventory.push_back({.id = wedge->groupItems[wedge->inventory.size()], .rentalSecondsRemaining = seconds});
    }
    EXPECT_EQ(TopShopLogic::AllItemsInGroupOwned(*wedge), one.isOwned);
    EXPECT_EQ(TopShopLogic::AllItemsInGroupRented(*wedge), one.isRented);
  }
  const auto ball = Make<Item::Ball>(ItemType::Ball);
  ball->inventory.push_back({.id = ball->id});
  EXPECT_FALSE(TopShopFilterData().HideIfOwned(*ball));
}

TEST_F(StoreRules, ItemStaysForSaleWhileAnOptionIsNotOwned) {
  const std::vector lofts{Option(Club("SW", "Chrome", 52), "52"), Option(Club("SW", "Chrome", 56), "56")};
  for (const ItemGroupItem& loft : lofts) loft.item->isIndividualResale = loft.item->isRentable = true;
  TopShopData wedge;
  wedge.SetItemWrapper(Wrap(Club("SW"), lofts));
  const auto canGet = [&](CheckoutAisle aisle) { return std::pair(wedge.CanGet(aisle), wedge.CanGetAny(aisle)); };
  EXPECT_EQ(canGet(CheckoutAisle::Purchase), std::pair(true, true));

  wedge.selectedItem->inventory.push_back({.id = lofts[0].itemGuid});
  EXPECT_EQ(canGet(CheckoutAisle::Purchase), std::pair(false, true)) << "the other loft should still be for sale";
  EXPECT_EQ(canGet(CheckoutAisle::Rent), std::pair(false, true));
  EXPECT_EQ(canGet(CheckoutAisle::Gift), std::pair(true, true)) << "an owned club should still be available as a gift";
  wedge.Choose(lofts[1]);
  EXPECT_EQ(canGet(CheckoutAisle::Purchase), std::pair(true, true));

  // Now 52 is owned and 56 is rented, so nothing is left to rent, but 56 can still be bought.
  // Setting its remaining time to 0 below turns the rental into ownership.
  wedge.selectedItem->inventory.push_back({.id = lofts[1].itemGuid, .rentalSecondsRemaining = 60});
  EXPECT_EQ(canGet(CheckoutAisle::Purchase), std::pair(true, true)) << "a rented club should still be for sale";
  EXPECT_EQ(canGet(CheckoutAisle::Rent), std::pair(false, false));
  wedge.selectedItem->inventory.back().rentalSecondsRemaining = 0;
  EXPECT_EQ(canGet(CheckoutAisle::Purchase), std::pair(false, false));
}

TEST_F(StoreRules, LowestPriceStillIncludesASaleThatJustEnded) {
  const auto ball = Make<Item::Ball>(ItemType::Ball);
  ball->price = 80;
  ball->priceRetail = 100;
  ball->discount.emplace().secondsRemaining = 60;
  const auto prices = [&] {
    const ShopOption chosen = ShopOption::Of(*Wrap(ball, {}), nullptr);
    return std::pair(chosen.PriceIn(CheckoutAisle::Gift), chosen.LeastPriceIn(CheckoutAisle::Gift));
  };
  EXPECT_EQ(prices(), std::pair(80, 80));
  // The sale lasts 60 seconds from its receipt, so a receipt 61 seconds ago ended it one second
  // ago. The price returns to 100, while the least price stays at 80.
  ball->discount->received = DateTime::UtcNow() - TimeSpan::FromSeconds(61);
  EXPECT_EQ(prices(), std::pair(100, 80));
}

TEST_F(StoreRules, LaterChangesDoNotAlterTheSavedBrandFilter) {
  TopShopFilterData visit{.selectedBrands = {"MAX"}};
  visit.CachePreferences();
  visit.SetPreferences();
  // The brand is added after saving and loading, so it would reach the next filter if the visit
  // shared its list with the saved one.
  visit.selectedBrands.emplace_back("COIN");
  TopShopFilterData next;
  next.SetPreferences();
  EXPECT_EQ(next.selectedBrands, std::vector<std::string>{"MAX"});
  EXPECT_TRUE(next.HideIfFilteredBrand(*Club("Driver")));  // the club has no brand
}
}  // namespace
