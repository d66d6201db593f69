#include "core/strings/StringTable.h"
#include "engine/device/Application.h"
#include "options/TopOptionsCommand.h"
#include "options/TopOptionsPanel.h"
#include "options/selectors/OptionSelector.h"
#include "play/shot/ShotParameters.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/equipment/ClubLogic.h"
#include "shop/equipment/EquipmentTest.h"
#include "shop/equipment/screen/TopEquipmentParts.h"
#include "shop/store/TopShopData.h"
#include "shop/store/browse/TopShopCommand.h"
#include "shop/store/card/TopShopDetailCardCommand.h"
#include "state/player/PlayerRules.h"

namespace {
using testing::ElementsAre;

struct BagScreen : EquipmentTest {
  static constexpr const char *kSave = "/zazuraz/items/equip/", *kLoad = "/zazuraz/items/inventory/";
  static constexpr const char *kPutter = "JEX_16_01_Putter", *kOtherPutter = "JEX_08_01_Putter";

  void PressForBag() {
    GoHome();
    Click("ButtonProfile");
    Click("Button_Edit_Equipment");
  }
  void AwaitBag() {
    Await<TopEquipmentItemEntry>();
    Pass(0.5);
  }
  void OpenFromProfile() {
    PressForBag();
    AwaitBag();
  }
  void Leave() {
    Click("ButtonBack");
    AwaitNo<TopEquipmentCommand>();
  }
  std::vector<std::string> OwnedCards() {
    std::vector<std::string> ids;
    for (const auto* card : world.Root()->FindAllInChildren<TopEquipmentItemEntry>()) {
      if (!card->IsPurchasable()) ids.push_back(card->currentItem->gameObjectId);
    }
    return ids;
  }
  void Select(const std::string& id) {
    for (const auto* card : world.Root()->FindAllInChildren<TopEquipmentItemEntry>()) {
      if (card->currentItem->gameObjectId == id) ClickOn(card->gameObject);
    }
  }
  void Equip(const std::string& id) {
    Select(id);
    Click("ButtonEquip");
  }
};
}  // namespace

TEST_F(BagScreen, SavesOnceOnLeaving) {
  OpenFromProfile();
  EXPECT_THAT(OwnedCards(), ElementsAre(kDriver));
  Show("bag driver");
  Click("Button_ball");
  Show("bag balls");
  Click("Button_putter");
  EXPECT_THAT(OwnedCards(), ElementsAre(kPutter, kOtherPutter));
  Equip(kOtherPutter);
  Show("bag putter");
  EXPECT_TRUE(ClientHasInBag(kOtherPutter));
  EXPECT_EQ(CallsOf(kSave), 0);

  PressBackKey();
  PressBackKey();
  AwaitNo<TopEquipmentCommand>();
  EXPECT_EQ(CallsOf(kSave), 1);
  EXPECT_TRUE(ServerHasInBag(kOtherPutter));
  EXPECT_FALSE(ServerHasInBag(kPutter));
  EXPECT_TRUE(ServerHasInBag("JEX_08_01_7I") && ClientHasInBag("JEX_08_01_7I"));

  KillClientAndStartAgain();
  OpenFromProfile();
  Click("Button_putter");
  EXPECT_THAT(OwnedCards(), ElementsAre(kOtherPutter, kPutter));
}

TEST_F(BagScreen, DeepLinkLeavesTheBagAndSavesItsChanges) {
  OpenFromProfile();
  Click("Button_putter");
  Equip(kOtherPutter);
  Application::OnDeepLink().Raise("zuzu://Options");
  Await<TopOptionsPanel>();
  RunUntil([&] { return CallsOf(kSave) == 1; });
  EXPECT_TRUE(ServerHasInBag(kOtherPutter) && ClientHasInBag(kOtherPutter));
}

TEST_F(BagScreen, FailedSaveKeepsTheOldBag) {
  OpenFromProfile();
  Click("Button_putter");
  Equip(kOtherPutter);
  server.Fault(std::string("kind=apiError&value=ZazUraz_EquipError&operation=") + kSave);
  Click("ButtonBack");
  CloseDialog();
  AwaitNo<TopEquipmentCommand>();
  EXPECT_TRUE(ClientHasInBag(kPutter));
  EXPECT_FALSE(ClientHasInBag(kOtherPutter));
}

TEST_F(BagScreen, ClosesWithoutSavingWhenNothingCouldBeLoaded) {
  GoHome();
  for (const char* fault : {"kind=status&value=500", "kind=reply"}) {
    server.Fault(std::string(fault) + "&operation=" + kLoad, "<Inventory/>");
    const auto screen = TopEquipmentCommand::CreateWithoutZazUrazLink(nullptr);
    screen->RunAndDestroy();
    CloseDialog();
    AwaitNo<TopEquipmentCommand>();
  }
  EXPECT_EQ(CallsOf(kSave), 0);
}

TEST_F(BagScreen, BuysTheRecommendedClubAndSavesBeforeTheStoreOpens) {
  OpenFromProfile();
  const std::string recommended = Seen("RecommendedCard")->Find<TopEquipmentItemEntry>()->currentItem->gameObjectId;
  Click("RecommendedCard");
  Show("bag recommended");
  Click("ButtonBuy");
  Click("ButtonCloseCard");
  AwaitNo<TopShopDetailCardCommand>();
  EXPECT_EQ(CallsOf(kSave), 0);

  Click("ButtonBuy");
  Click("ButtonPurchase");
  Click("ButtonGetItem");
  Show("bag receipt");
  Click("ButtonCloseReceipt");
  RunUntil([&] { return std::ranges::count(OwnedCards(), recommended); });
  Equip(recommended);
  Click("ButtonHeaderZazUraz");
  Await<TopShopCommand>();
  RunUntil([&] {
    return Find<TopShopCommand>() &&
           Find<TopShopCommand>()->shopData->filterData.shelf.category == ItemCategory::Drivers;
  });
  Show("bag store");
  EXPECT_TRUE(ServerHasInBag(recommended));
  EXPECT_TRUE(ClientHasInBag(recommended));
  EXPECT_FALSE(ServerHasInBag(kDriver));
}

TEST_F(BagScreen, BuyOpensTheSelectedVariant) {
  const struct {
    const char *id, *slot;
    std::size_t options;
  } cases[] = {{"JEX_RIDGE_Driver_SLATE", "Button_driver", 2},
               {"JEX_TALON_SW_CHROME", "Button_sandWedge", 4},  // two of the three lofts, in two finishes
               {"JEX_TALON_AW_CHROME", "Button_lobWedge", 4}};
  GoHome();
  for (const auto& one : cases) Rent(one.id);
  OpenFromProfile();
  for (const auto& one : cases) {
    SCOPED_TRACE(one.id);
    Click(one.slot);
    Select(one.id);
    Click("ButtonBuy");
    RunUntil([&] { return Seen("ButtonCloseCard"); });
    Show("bag card " + std::string(one.slot));
    const TopShopData& card = *Find<TopShopDetailCardCommand>()->shopData;
    EXPECT_EQ(card.Chosen().item->gameObjectId, one.id);
    EXPECT_EQ(card.purchaseItem->itemGroupItems.size(), one.options);
    Click("ButtonCloseCard");
    AwaitNo<TopShopDetailCardCommand>();
  }
}

TEST_F(BagScreen, MoreBallsAreBoughtFromTheirCard) {
  OpenFromProfile();
  Click("Button_ball");
  Click("ButtonBuy");
  Click("ButtonPurchase");
  Click("ButtonGetItem");
  Click("ButtonCloseReceipt");
  RunUntil([&] { return Shows("Left: ") && !Shows("Left: 24") && !Find<TopShopDetailCardCommand>(); });
  EXPECT_EQ(OwnedCards().front(), "JEX_BALL_STARLING");
}

TEST_F(BagScreen, ABetterDriverCarriesFarther) {
  GoHome();
  Buy(kGaleDriver);
  OpenFromProfile();
  Equip(kGaleDriver);
  Leave();
  Click("ButtonBack");
  StartRound();
  EXPECT_EQ(Shot().clubId, kGaleDriver);
  PlayShot();
  constexpr float feetLeftWithTheOldOne = 128 * 3;
  EXPECT_NEAR(feetLeftWithTheOldOne - Shot().distanceToPin, 70, 40);
}

using BagOnTheCourse = EquipmentTest;
TEST_F(BagOnTheCourse, ClubSwingTypeAndDistanceStayConsistent) {
  const auto tapOnTheSky = [&] {  // closes the open selection
    for (const auto phase : {Touch::Phase::Began, Touch::Phase::Ended}) {
      Input::InjectTouch(0, phase, {760, 690});
      Pass(0.1);
    }
    Pass(0.5);
  };
  StartRound();
  const int drive = ClubLogic::ClubDistance();
  Click("ButtonSwingType");
  Click("Button5");
  RunUntil([&] { return Shot().swingType != SwingType::Full; });
  EXPECT_NE(Shot().clubId, kDriver);
  EXPECT_LT(ClubLogic::ClubDistance(), drive);
  AwaitText(std::to_string(ClubLogic::ClubDistance()));
  tapOnTheSky();

  Click("ButtonClubSelection");
  Click("ButtonClub00");
  RunUntil([&] { return Shot().clubId == kDriver; });
  EXPECT_EQ(Shot().swingType, SwingType::Full);
  tapOnTheSky();

  PlayShot("feet=12");
  const int reach = ClubLogic::ClubDistance();
  Click("ButtonArrowLeft");
  RunUntil([&] { return ClubLogic::ClubDistance() > reach; });
  AwaitText(std::to_string(ClubLogic::ClubDistance()));
}

TEST_F(BagScreen, ACustomBagTakesASecondDriver) {
  GoHome();
  Buy(kGaleDriver);
  const auto options = TopOptionsCommand::Create(nullptr);
  options->RunAndDestroy();
  Await<TopOptionsPanel>();
  Pass(0.5);
  const auto labels = world.Root()->FindAllInChildren<Label>();
  const auto header = std::ranges::find(labels, StringTable::GetString("Generic.CustomizeEquipment"), &Label::Text);
  ASSERT_NE(header, labels.end());
  ClickOn((*header)->gameObject->FindInParents<OptionSelector>()->gameObject);
  Click("ButtonBack");
  AwaitNo<TopOptionsCommand>();
  ASSERT_FALSE(PlayerLogic::IsSimpleEquipment());

  PressForBag();
  Click("ButtonOk");  // closes the explanation of custom bags
  AwaitBag();
  Click("Button_wood");
  Click("driversButton");
  EXPECT_THAT(OwnedCards(), ElementsAre("JEX_08_01_3W", kGaleDriver));
  Equip(kGaleDriver);
  Click("Button_hybrid");
  Click("Button_wood");
  EXPECT_THAT(OwnedCards(), ElementsAre(kGaleDriver));
  Show("bag custom");
  Photograph("bag custom low", 2436, 1125);
  Leave();
  EXPECT_TRUE(ClientHasInBag(kDriver) && ClientHasInBag(kGaleDriver));

  Click("Button_Edit_Equipment");
  Click("Button_wood");
  EXPECT_THAT(OwnedCards(), ElementsAre(kGaleDriver));
}

TEST(BagWorkingCopy, OmitsEmptyAndDuplicateSlotsWhenSaving) {
  World world;
  const auto item = [](const char* id) {
    const auto made = std::make_shared<Item>();
    made->gameObjectId = id;
    return made;
  };
  EquipmentInventory reply;
  reply.inventorySlots = {{EquipmentSlot::Wood, {item("wood"), item("spare")}, {}, {}},
                          {EquipmentSlot::Wood, {item("doubled")}, {}, {}},
                          {EquipmentSlot::Irons, {item("irons")}, {}, {}},
                          {EquipmentSlot::Driver, {}, {}, {}},
                          {EquipmentSlot::Putter, {item("putter")}, {}, {}}};
  const TopEquipmentInventory bag(reply);
  EXPECT_EQ(bag.ClubIdsToSave(), "irons,putter,wood,");
  EXPECT_EQ(bag.BallIdToSave(), "");
}
