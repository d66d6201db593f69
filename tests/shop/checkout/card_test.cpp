#include "core/strings/StringTable.h"
#include "engine/input/Input.h"
#include "engine/ui/UiCamera.h"
#include "engine/ui/touch/UiInput.h"
#include "menu/TopMainMenuCommand.h"
#include "net/api/catalogue/GetRentalCostRequest.h"
#include "shop/checkout/CheckoutTest.h"
#include "shop/store/browse/TopShopCommand.h"
#include "shop/store/tiles/TopShopParentEntry.h"
#include "state/options/OptionsLogic.h"

struct ItemCard : CheckoutTest {
  void Compare(const std::string& first, const std::string& second) {
    ZazUrazLogic::ClearComparisonItems();
    for (const auto& id : {first, second}) ZazUrazLogic::SelectedComparisonItem(Fetch(id)->item);
    Open({second, first});
  }
  void ChooseLeftSide() {
    ASSERT_TRUE(Seen("LeftSide"));
    UiInput::Click(Seen("LeftSide")->FindByName("ButtonChooseSide"));
    Pass(0.1);
  }
  void TapOn(const std::string& name) {
    const GameObject* button = Seen(name);
    ASSERT_TRUE(button);
    const Vector2 pixel(UiCamera::FindForLayer(button->layer)->WorldToScreen(button->transform.Position()));
    for (int taps = 0; taps < 4; ++taps) {
      Input::InjectTouch(0, Touch::Phase::Began, pixel);
      world.Step(0.01);
      Input::InjectTouch(0, Touch::Phase::Ended, pixel);
      Pass(0.25);
    }
  }
};

TEST_F(ItemCard, ArrowsCycleThroughItemsWithTheirOwnCheckouts) {
  Arrive();
  Open({"JEX_RIDGE_Wood", "JEX_BALL_STARLING_OPTION_SET", "JEX_RIDGE_SET", "JEX_PLUMB_Putter"});
  const auto page = [&](const char* arrow) {
    Click(arrow);
    RunUntil([&] { return CanPress(arrow); });
    return card->shopData->selectedItem->gameObjectId;
  };
  Click("ToggleCompareEquipped");
  Look("wood");
  EXPECT_EQ(TextOf("CardPrice"), "700");
  TapOn("ButtonPurchase");
  Look("wood-sale");
  EXPECT_EQ(Sent("purchase"), 0) << "repeated taps should not pay when the price appears under the finger";
  EXPECT_FALSE(CanPress("ButtonRight"));
  PressBack();

  EXPECT_EQ(page("ButtonRight"), "JEX_BALL_STARLING_OPTION_SET");
  EXPECT_TRUE(card->shopData->showComparison);
  Look("ball");
  Click("ButtonPurchase");
  Click("ButtonLess");
  EXPECT_EQ(TextOf("Quantity"), "99");
  Click("ButtonLeaveCheckout");

  EXPECT_EQ(page("ButtonRight"), "JEX_RIDGE_SET");
  Look("set");
  EXPECT_EQ(page("ButtonRight"), "JEX_PLUMB_Putter");
  Click("ToggleInfo");
  EXPECT_THAT(TextOf("Description"), testing::HasSubstr("seven strengths"));
  Click("ButtonPurchase");
  Look("putter");
  Click("ButtonLeaveCheckout");
  EXPECT_EQ(page("ButtonRight"), "JEX_RIDGE_Wood");
  EXPECT_EQ(page("ButtonLeft"), "JEX_PLUMB_Putter");
  EXPECT_EQ(Sent("rentalcostpercentage"), 1);

  server.Fault("kind=apiError&value=ZazUraz_ItemNotFound&operation=" + PathOf("JEX_RIDGE_Wood"));
  Click("ButtonRight");
  CloseDialog();
  EXPECT_EQ(Outcome(), Result::Failed);
}

TEST_F(ItemCard, LeavingTheCheckoutUndoesItsChoices) {
  Arrive();
  OpenItem("JEX_TALON_OPTION_SET");
  EXPECT_FALSE(Seen("ButtonRight"));
  Click("0001");
  Look("wedge");
  Click("ButtonPurchase");
  Click("Entry_4");
  Click("0002");
  EXPECT_EQ(card->shopData->Chosen().item->gameObjectId, "JEX_TALON_LW_BLACK");
  Click("ButtonLeaveCheckout");
  EXPECT_EQ(card->shopData->Chosen().item->gameObjectId, "JEX_TALON_SW_CHROME");
  PressBack();
  EXPECT_EQ(Outcome(), Result::Back);
}

TEST_F(ItemCard, ComparisonSideOpensItsCardOnceLoaded) {
  Arrive();
  Compare("JEX_12_01_Driver", "JEX_AURORA_Driver");
  Look("comparison");
  server.Fault("kind=apiError&value=ZazUraz_ItemNotFound&operation=" + PathOf("JEX_12_01_Driver"));
  ChooseLeftSide();
  CloseDialog();
  Pass(0.5);
  EXPECT_TRUE(Seen("Comparison"));
  EXPECT_FALSE(Seen("ItemCard"));

  ChooseLeftSide();
  EXPECT_EQ(TextOf("CardPrice"), "900");
  EXPECT_EQ(card->shopData->selectedItem->gameObjectId, "JEX_12_01_Driver");
  Click("ButtonCloseCard");
  Click("ButtonCloseComparison");
  Outcome();

  OptionsLogic::Options().unitMeasurement.Set(OptionsLogic::Unit::Metric);
  Compare("JEX_12_01_Driver", "JEX_AURORA_Driver");
  Look("comparison-metres");
  const auto distance = [&](const char* side, const char* label) {
    return std::stod(Seen(side)->FindByName(label)->Find<Label>()->Text());
  };
  EXPECT_EQ(distance("LeftSide", "diffLabel"),
            distance("LeftSide", "valueLabel") - distance("RightSide", "valueLabel"));
  Click("ButtonCloseComparison");
  Outcome();

  Compare("JEX_BALL_PEBBLE_OPTION_SET", "JEX_BALL_KESTREL_OPTION_SET");
  Look("comparison-balls");
}

TEST_F(ItemCard, APrizeCanOnlyBeLookedAt) {
  Arrive();
  card = TopShopDetailCardCommand::CreateViewOnly(nullptr, Fetch("JEX_AURORA_Driver")->item);
  card->Run();
  Await<TopShopDetailCardPanel>();
  Look("view-only");
  for (const char* name : {"ButtonPurchase", "ButtonGift", "ButtonRent", "CardPrice"}) EXPECT_FALSE(Seen(name)) << name;
  Click("ButtonCloseCard");
  EXPECT_EQ(Outcome(), Result::Back);
}

// Limited apparel needs no loading, so its card opens in the same frame in which the store accepts input again.
TEST_F(ItemCard, TheBackKeyClosesTheCardAndNotTheStoreBehindIt) {
  Arrive();
  ZazUrazLogic::SetRentalPrices({{.costPercentage = 8}});
  const auto link = std::make_shared<ZazUrazDeepLink>();
  link->startLink = TopShopDeepLink::Apparel;
  link->category = ItemCategory::ZuzuGear;
  link->brand = ZazUrazDeepLink::Brand::Foxwind;
  Find<TopMainMenuCommand>()->DispatchDeepLink(link);
  RunUntil([&] { return Find<TopShopParentEntry>() && !Find<TopShopCommand>()->IsInputLocked(); });
  Pass(1);
  for (const auto* place : world.Root()->FindAllInChildren<TopShopParentEntry>()) {
    if (place->currentItem->isLimitedApparelItem && UiInput::Click(place->itemContainer)) break;
  }
  TextOf("ItemName");
  Look("over-store");
  PressBack();
  Pass(1);
  EXPECT_FALSE(Find<TopShopDetailCardPanel>());
  EXPECT_TRUE(Find<TopShopCommand>());
}

TEST_F(ItemCard, LongerTranslationsFitOnAWideScreen) {
  Arrive();
  for (const std::string language : {"de", "fr", "es"}) {
    StringTable::SetLanguageByCode(language);
    OpenItem("JEX_TALON_OPTION_SET");
    Click("0001");  // the sand wedge: the bag has no gap wedge to compare with
    Click("ToggleCompareEquipped");
    Look("details-" + language, 1624);
    Click("ButtonGift");
    Look("choices-" + language, 1624);
    Click("ButtonGetItem");
    Click("ButtonGetItem");
    Look("gift-" + language, 1624);
    OpenItem("JEX_DORAVEZ_OPTION_SET");
    Click("ButtonPurchase");
    Look("packs-" + language, 1624);
    EXPECT_TRUE(Reads(StringTable::GetString("ShopWord.Shots"))) << language;
  }
}
