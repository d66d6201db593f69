/*
 * Checks the shop's rules without a server or screens: sorting, selection, prices, pack counts and
 * the decoding of reviews. Items come from a small factory, and the selection and rental prices
 * are state held by the shop's logic, so each step of a test builds on the calls before it.
 */
#include <gtest/gtest.h>

#include "engine/object/World.h"
#include "net/api/catalogue/GetRentalCostRequest.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ItemList.h"
#include "shop/catalogue/ItemOrder.h"
#include "shop/catalogue/classic/checkout/PurchaseRules.h"
#include "shop/catalogue/classic/detail/PlayerReview.h"
#include "shop/equipment/EquipmentItem.h"

namespace {
struct CatalogueRules : testing::Test {
  World world;

  // An item with price 0 and some coins is one that is sold for coins.
  static std::shared_ptr<Item> Offer(const char* name, int price, int coins = 0, int level = 1) {
    const auto item = std::make_shared<Item>();
    item->itemType = ItemType::Ball;
    item->name = name;
    item->price = price;
    item->coins = coins;
    item->minimumLevel = level;
    return item;
  }
};
}  // namespace

TEST_F(CatalogueRules, SortsItemsPricedInDifferentCurrencies) {
  // The coin item "a" ranks above every credit price: last in "dbca", first in "acdb". "b" and "d"
  // both cost 50, and "d" with the lower level comes first in either direction. None keeps the
  // given order.
  const std::pair<ItemSortOrder, const char*> cases[] = {{ItemSortOrder::Price, "dbca"},
                                                         {ItemSortOrder::PriceDescending, "acdb"},
                                                         {ItemSortOrder::LevelDescending, "bdca"},
                                                         {ItemSortOrder::Distance, "dcab"},
                                                         {ItemSortOrder::None, "abcd"}};
  for (const auto& [order, expected] : cases) {
    ItemOrder::Items items{Offer("a", 0, 900), Offer("b", 50, 0, 7), Offer("c", 300), Offer("d", 50)};
    ItemOrder::Sort(items, order);
    std::string names;
    for (const auto& item : items) names += item->name;
    EXPECT_EQ(names, expected) << NameOf(order);
  }
}

TEST_F(CatalogueRules, ANewListSelectsItsFirstItemUnlessALinkHasChosenOne) {
  using namespace ZazUrazLogic;
  const auto before = Offer("before", 1), first = Offer("first", 0, 5);
  SetSelectedItem(before);
  *deepLink = ZazUrazLogic::DeepLink::GridView;
  // The link protects the earlier selection for one list only; the same call below then selects
  // the first item.
  SetItemList(std::make_shared<ItemList>(std::vector{first}));
  EXPECT_EQ(*selectedItem, before);

  SetItemList(std::make_shared<ItemList>(std::vector{first}));
  EXPECT_EQ(*selectedItem, first);
  // "first" costs coins, which decides the department.
  EXPECT_EQ(currentShelf->department, ZazUrazDepartment::CoinGear);
  SwapItem();
  EXPECT_EQ(*selectedItem, before);
  EXPECT_EQ(*previousItem, first);
}

TEST_F(CatalogueRules, PurchasePagesChargeThePriceOfTheChosenOption) {
  using PurchaseRules::FlowPage;
  ItemWrapper wanted{.item = Offer("ball", 999)}, coinClub{.item = Offer("club", 0, 40)};
  wanted.itemGroupItems.push_back({.itemGroupKey = "Yellow", .price = 120, .priceRetail = 999});
  ZazUrazLogic::SetRentalPrices({{.rentalDuration = ItemRentalDuration::Day1, .costPercentage = 8}});
  PurchaseFlowLogic::UpdateRentalDiscounts(15, 60);
  // Buying charges the option's own 120. Renting takes 8% of the 999 retail price, 79.92, and
  // charges 80.
  EXPECT_EQ(PurchaseRules::PriceToPay(wanted, FlowPage::Purchase), 120);
  EXPECT_EQ(PurchaseRules::PriceToPay(wanted, FlowPage::Rental), 80);
  EXPECT_EQ(PurchaseRules::PriceToPay(coinClub, FlowPage::CoinRental), 40);
  // 15% off 999 leaves 849.15, which is rounded up.
  EXPECT_EQ(PurchaseFlowLogic::GetDiscountedPrice(999), 850);

  // An empty field counts as one pack.
  EXPECT_EQ(PurchaseRules::ReadPackCount("", 50), 1);
  EXPECT_EQ(PurchaseRules::ReadPackCount("3", 50), 3);
  ClubItem club{{.id = "driver"}};
  EXPECT_FALSE(club.HasRentalDiscount()) << "a club that was never rented should have no rental discount";
  club.isRental = true;
  // A rental that ends at this very moment already gives the discount.
  club.rentalExpiration = DateTime::UtcNow();
  EXPECT_TRUE(club.HasRentalDiscount());

  // Zero, negative numbers and trailing letters are refused, and so are huge counts, whether they
  // fit into 32 bits (99999999) or not (99999999999).
  for (const char* text : {"0", "-2", "2x", "99999999", "99999999999"}) {
    EXPECT_FALSE(PurchaseRules::ReadPackCount(text, 50)) << text;
  }
}

TEST_F(CatalogueRules, ReviewsAreDecoded) {
  // A percent sign without two hex digits after it is dropped and the rest is kept, so "50%+off"
  // still gets its space. The byte E8 isn't valid UTF-8 on its own and is read as Latin-1, which
  // gives the same letter as C3 A8.
  const std::pair<const char*, const char*> cases[] = {{"Great+club%21", "Great club!"},
                                                       {"100%25 sure", "100% sure"},
                                                       {"50%+off", "50 off"},
                                                       {"tr%C3%A8s", "très"},
                                                       {"tr%E8s", "très"},
                                                       {"ab%4", "ab4"}};
  for (const auto& [text, shown] : cases) EXPECT_EQ(PlayerReview::DecodeString(text), shown);
}
