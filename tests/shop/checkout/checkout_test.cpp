#include <random>

#include "chance/Fingers.h"
#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "engine/files/UserFiles.h"
#include "engine/input/Input.h"
#include "engine/ui/touch/UiInput.h"
#include "net/api/equipment/GetAvailableShopGearRequest.h"
#include "net/api/equipment/GetGearProgressRequest.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "shop/checkout/CheckoutTest.h"
#include "shop/equipment/screen/TopEquipmentCommand.h"
#include "shop/gear/GearLogic.h"
#include "shop/gear/GearProgressCommand.h"
#include "shop/gear/packs/SponsorshipPackOpeningCommand.h"
#include "shop/store/browse/TopShopCommand.h"
#include "shop/store/checkout/choices/TopShopCheckoutGiftEntry.h"
#include "shop/store/offers/TopShopMyOffersPanel.h"
#include "shop/store/tiles/TopShopParentEntry.h"
#include "social/friends/FriendList.h"
#include "state/session/SessionLogic.h"

struct Checkout : CheckoutTest {
  void PayTwiceAtOnce() {
    RunUntil([&] { return CanPress("ButtonGetItem"); });
    Pass(0.3);
    GameObject* pay = Seen("ButtonGetItem");
    ASSERT_TRUE(pay);
    UiInput::Click(pay);
    UiInput::Click(pay);
  }
  std::shared_ptr<Item> FindLimitedPiece() {
    const auto stock = New<GetAvailableShopGearRequest>();
    Send(stock);
    ZazUrazLogic::SetItemList(std::make_shared<ItemList>(std::vector{Fetch("JEX_APPAREL_PACK_SILVER")->item}));
    GearLogic::HandleShopGear(*stock->response);
    const auto& listed = (*ZazUrazLogic::itemsList)->items;
    const auto inStock = std::ranges::find_if(listed, [](const auto& item) { return item->itemsRemaining > 1; });
    return inStock == listed.end() ? nullptr : *inStock;
  }
  void SearchForRecipient(const std::string& name) {
    Click("ButtonFindPlayer");
    Type("searchInput", name);
    Click("SearchButton");
    RunUntil([&] { return Find<FriendList>() && !Find<FriendList>()->Players().empty(); });
    if (HasFailure()) return;
    Look("gift-search");
    Click("PlayerButton_" + Find<FriendList>()->Players().front()->userId);
  }
  void ChooseRecipient(const std::string& name) {
    auto* form = Await<TopShopCheckoutGiftEntry>();
    ASSERT_TRUE(form);
    form->SetRecipient({.username = name, .experienceLevel = 17, .tier = Tier::Pro});
  }
};

TEST_F(Checkout, AWedgeIsBoughtInItsColourAndLoftAndGoesIntoTheBag) {
  Arrive();
  OpenItem("JEX_TALON_OPTION_SET");
  Click("ButtonPurchase");
  Click("0001");
  Click("Entry_4");
  Look("wedge-choices");
  PayTwiceAtOnce();
  EXPECT_EQ(TextOf("ReceiptAction"), "You bought:");
  Look("receipt");
  Click("ButtonEquipNow");
  RunUntil([&] { return Seen("EquippedNotice"); });
  Click("ButtonCloseReceipt");
  EXPECT_EQ(Outcome(), Result::Purchased);
  AwaitCredits(4200 - 550);
  EXPECT_EQ(Sent("purchase"), 1);
  ASSERT_TRUE(Club("JEX_TALON_SW_BLACK"));
  EXPECT_TRUE(Club("JEX_TALON_SW_BLACK")->isEquipped);

  OpenItem("JEX_TALON_OPTION_SET");
  Click("ButtonPurchase");
  Click("0001");
  EXPECT_TRUE(CanPress("ButtonGetItem"));
  Click("Entry_4");
  EXPECT_FALSE(CanPress("ButtonGetItem"));
  Look("wedge-owned");
}

TEST_F(Checkout, ReceiptNamesTheClubThatIsReplacedInTheBag) {
  Arrive();
  OpenItem("JEX_TALON_OPTION_SET");
  Click("ButtonPurchase");
  Click("ButtonGetItem");
  Click("ButtonEquipNow");
  RunUntil([&] { return Seen("EquippedNotice"); });
  Look("replaced");
  EXPECT_EQ(TextOf("Equipped"), "It is in your bag, in place of: Meadow lob wedge");
}

TEST_F(Checkout, ASetOfClubsGoesIntoTheBagAsAWhole) {
  Arrive();
  OpenItem("JEX_BREEZE_Driver");
  Click("ButtonPurchase");
  Click("ButtonGetItem");
  Click("ButtonCloseReceipt");
  Outcome();
  OpenItem("JEX_BREEZE_SET");
  Look("set-with-own-driver");
  EXPECT_TRUE(Reads("The others separately") && Reads("1,400"));
  Click("ButtonPurchase");
  Click("ButtonGetItem");
  Click("ButtonEquipNow");
  RunUntil([&] { return Seen("EquippedNotice"); });
  for (const char* id :
       {"JEX_BREEZE_Driver", "JEX_BREEZE_Wood", "JEX_BREEZE_Iron7", "JEX_BREEZE_LW", "JEX_BREEZE_Putter"}) {
    ASSERT_TRUE(Club(id)) << id;
    EXPECT_TRUE(Club(id)->isEquipped) << id;
  }
}

TEST_F(Checkout, CustomBagLetsThePlayerChooseTheSlot) {
  Arrive();
  OpenItem("JEX_TALON_OPTION_SET");
  Click("ButtonPurchase");
  Click("ButtonGetItem");
  TextOf("ReceiptAction");
  Me().customEquipment = true;
  Click("ButtonEquipNow");
  AwaitText("Where should it go?");
  Pass(1);
  Photograph("checkout-no-place");
  CloseDialog();
  Await<TopEquipmentCommand>();
}

TEST_F(Checkout, ShotAidWorksFromTheNextTee) {
  Arrive();
  OpenItem("JEX_DORAVEZ_OPTION_SET");
  EXPECT_TRUE(Reads("Shot pal"));
  Click("ButtonPurchase");
  Click("ButtonGetItem");
  Click("ButtonCloseReceipt");
  Outcome();
  StartRound();
  AwaitText("Left: 20");
  Photograph("shot-pal");
}

TEST_F(Checkout, ChargedPriceMatchesTheButton) {
  struct Case {
    std::string gameId;
    std::vector<std::string> clicks;
    std::string price, pack;
  };
  Arrive();
  const std::string sleeves = ToText(3 * Fetch("JEX_BALL_STARLING_YELLOW")->item->price);
  for (const auto& [gameId, clicks, price, pack] :
       std::vector<Case>{{"JEX_BALL_STARLING_OPTION_SET",
                          {"ButtonMore", "Entry_2", "ButtonMore", "ButtonMore", "Entry_2"},
                          sleeves,
                          ""},
                         {"JEX_SPARKS_OPTION_SET", {"Entry_2", "Entry_1"}, "120", "100 Shots"},
                         {"JEX_XP_BOOST_OPTION_SET", {"Entry_3", "Entry_2"}, "160", "6 Hours"},
                         {"JEX_RIDGE_Wood", {}, "700", ""}}) {
    SCOPED_TRACE(gameId);
    const std::int32_t before = Me().credits;
    OpenItem(gameId);
    Click("ButtonPurchase");
    for (const std::string& name : clicks) Click(name);
    Look(gameId);
    EXPECT_EQ(TextOf("GetItemPrice"), price);
    const bool isBall = Seen("Balls");
    if (isBall) EXPECT_EQ(TextOf("Balls"), "36 balls");
    Click("ButtonGetItem");
    EXPECT_EQ(TextOf("ReceiptAction"), isBall ? "You bought 36 balls:" : "You bought:");
    EXPECT_EQ(Seen("ReceiptPack") ? TextOf("ReceiptPack") : "", pack);
    EXPECT_EQ(Seen("ChooseEffect") != nullptr, gameId == "JEX_SPARKS_OPTION_SET")
        << "only a ball effect should show the hint to choose the effect at the tee";
    if (Seen("ChooseEffect")) Look("receipt-effect");
    Click("ButtonCloseReceipt");
    EXPECT_EQ(Outcome(), Result::Purchased);
    AwaitCredits(before - std::stoi(price));
  }
}

TEST_F(Checkout, ClubsAreRentedForCreditsOrCoins) {
  Arrive();
  OpenItem("JEX_TALON_OPTION_SET");
  Click("ButtonRent");
  Click("0002");
  Click("Entry_4");
  Look("rent");
  const std::int32_t price = std::stoi(TextOf("GetItemPrice"));
  Click("ButtonGetItem");
  EXPECT_EQ(TextOf("RentalExpiration"), "Yours for 1 DAY");
  EXPECT_EQ(Me().credits, 4200 - price);
  Look("rent-receipt");
  Click("ButtonCloseReceipt");
  EXPECT_EQ(Outcome(), Result::Rented);
  AwaitCredits(4200 - price);
  EXPECT_TRUE(Club("JEX_TALON_LW_BLACK") && Club("JEX_TALON_LW_BLACK")->isRental);

  OpenItem("JEX_SOVEREIGN_Driver");
  Look("coin-club");
  EXPECT_FALSE(Seen("ButtonPurchase") || Seen("ButtonGift"));
  Click("ButtonRent");
  PayTwiceAtOnce();
  EXPECT_EQ(TextOf("RentalExpiration"), "Yours for 7 DAYS");
  Click("ButtonCloseReceipt");
  EXPECT_EQ(Outcome(), Result::Rented);
  Pass(2);
  EXPECT_EQ(Me().coins, 125000 - 4000);
  EXPECT_EQ(Me().credits, 4200 - price);
  EXPECT_TRUE(Club("JEX_SOVEREIGN_Driver") && Club("JEX_SOVEREIGN_Driver")->isRental);

  OpenItem("JEX_SOVEREIGN_SET");
  EXPECT_FALSE(Reads("Rented until ")) << "a set should not count as rented while only one of its clubs is";
  Click("ButtonRent");
  Click("ButtonGetItem");
  Click("ButtonCloseReceipt");
  Outcome();
  for (const char* rented : {"JEX_SOVEREIGN_Driver", "JEX_SOVEREIGN_SET"}) {
    OpenItem(rented);
    Look(std::string("coins-rented-") + rented);
    EXPECT_FALSE(CanPress("ButtonRent"));
    EXPECT_TRUE(Reads("Rented until ")) << rented;
  }
  OpenItem("JEX_08_01_SW");
  Look("not-sold");
  EXPECT_FALSE(Reads(StringTable::GetString("Generic.Free")));
}

TEST_F(Checkout, RentedClubIsDiscountedForPurchaseButNotForGifts) {
  Arrive();
  OpenItem("JEX_12_01_Driver");
  Click("ButtonRent");
  Click("ButtonGetItem");
  Click("ButtonCloseReceipt");
  Outcome();
  RunUntil([&] { return Me().credits != 4200; });
  const std::int32_t before = Me().credits;
  SessionLogic::SetSingleInventoryItemIdsCache({"JEX_12_01_Driver"});  // normally loaded by the store

  OpenItem("JEX_12_01_Driver");
  Click("ButtonGift");
  EXPECT_EQ(TextOf("CardPrice"), "900");
  Click("ButtonLeaveCheckout");
  Click("ButtonPurchase");
  Look("keep-rental");
  const std::int32_t price = std::stoi(TextOf("GetItemPrice"));
  EXPECT_LT(price, 900);
  Click("ButtonGetItem");
  Click("ButtonCloseReceipt");
  Outcome();
  AwaitCredits(before - price);
}

TEST_F(Checkout, AGiftNeedsARecipientAndIsSentOnce) {
  Arrive();
  OpenItem("JEX_12_01_Driver");
  Click("ButtonGift");
  Click("ButtonGetItem");
  ChooseRecipient("Jordan");
  Click("ButtonClearRecipient");
  Click("ButtonGetItem");
  EXPECT_EQ(TextOf("NameAlert"), "Choose a player first.");
  Look("gift-form");
  EXPECT_EQ(Sent("gift"), 0);

  ChooseRecipient("Jordan");
  Click("ButtonLeaveCheckout");
  Click("ButtonLeaveCheckout");
  Click("ButtonGift");
  Click("ButtonGetItem");
  EXPECT_EQ(TextOf("Recipient"), "Who is it for?") << "the previous gift's recipient should not stay selected";

  ChooseRecipient("Nobody");
  PayTwiceAtOnce();
  CloseDialog();
  Pass(1);
  EXPECT_EQ(Sent("gift"), 1);

  Click("ButtonClearRecipient");
  SearchForRecipient("Jordan");
  Type("GiftMessage", "For the fourth hole!");
  Look("gift-ready");
  PayTwiceAtOnce();
  EXPECT_EQ(TextOf("ReceiptRecipient"), "Jordan");
  EXPECT_EQ(TextOf("ReceiptMessage"), "For the fourth hole!");
  EXPECT_EQ(Me().credits, 4200 - 900);
  Look("gift-receipt");
  Click("ButtonCloseReceipt");
  EXPECT_EQ(Outcome(), Result::Gifted);
  AwaitCredits(4200 - 900);
  EXPECT_EQ(Sent("gift"), 2);
}

TEST_F(Checkout, AClubWhoseRentalHasEndedCanBeBoughtAfterAnotherPurchase) {
  StartClient("Lars", "rented4");
  RunUntil([&] { return Seen("ButtonMyOffers"); });
  for (const char* id : {"JEX_PLUMB_Putter", "JEX_12_01_Driver"}) {
    OpenItem(id);
    Click("ButtonPurchase");
    ASSERT_TRUE(CanPress("ButtonGetItem")) << id;
    Click("ButtonGetItem");
    TextOf("ReceiptName");
    Click("ButtonCloseReceipt");
    EXPECT_EQ(Outcome(), Result::Purchased);
  }
}

TEST_F(Checkout, ARentedColourCanBeBoughtAfterAnotherPurchase) {
  Arrive();
  const auto get = [&](const char* id, const char* aisle, const char* colour) {
    OpenItem(id);
    Click(aisle);
    if (colour) Click(colour);
    ASSERT_TRUE(CanPress("ButtonGetItem")) << id;
    Click("ButtonGetItem");
    TextOf("ReceiptName");
    Click("ButtonCloseReceipt");
    Outcome();
  };
  get("JEX_RIDGE_DRIVER_OPTION_SET", "ButtonRent", "Entry_2");
  get("JEX_PLUMB_Putter", "ButtonPurchase", nullptr);
  get("JEX_RIDGE_DRIVER_OPTION_SET", "ButtonPurchase", "Entry_2");
  RunUntil([&] { return Club("JEX_RIDGE_Driver_SLATE") && !Club("JEX_RIDGE_Driver_SLATE")->isRental; });
  EXPECT_FALSE(Club("JEX_RIDGE_Driver_COPPER"));
}

TEST_F(Checkout, MyOffersAreRebuiltOnlyAfterTheReceiptCloses) {
  StartClient("Lars", "rented4");
  RunUntil([&] { return Seen("ButtonMyOffers"); });
  Pass(2);
  Click("ButtonMyOffers");
  RunUntil([&] { return Find<TopShopCommand>() && !Find<TopShopCommand>()->IsInputLocked(); });
  Click("TabRecommendations");
  RunUntil([&] { return Find<TopShopMyOffersPanel>() && !Find<TopShopCommand>()->IsInputLocked(); });
  Pass(2);
  const Ref<TopShopMyOffersPanel> offers(Find<TopShopMyOffersPanel>());
  ASSERT_TRUE(offers);
  const Ref<GameObject> tile = offers->billboardGrid->FindInChildren<TopShopParentEntry>()->itemContainer;
  ASSERT_TRUE(UiInput::Click(tile));
  Click("ButtonGift");
  Click("ButtonGetItem");
  Click("ButtonChooseFriend");
  Await<FriendList>();
  Look("offers-search");
  PressBack();
  Click("ButtonLeaveCheckout");  // closes the gift form
  Click("ButtonLeaveCheckout");

  Click("ButtonPurchase");
  Click("ButtonGetItem");
  TextOf("ReceiptName");
  Pass(2);
  EXPECT_TRUE(offers);
  Click("ButtonCloseReceipt");
  RunUntil([&] { return !offers && Find<TopShopMyOffersPanel>(); });
  Look("offers-after");
}

TEST_F(Checkout, GiftedLevelPriceDependsOnTheRecipient) {
  Arrive();
  OpenItem("JEX_LEVEL_UP_OPTION_SET");
  Look("level-up");
  const std::string ownPrice = TextOf("CardPrice"), price = ToText(Fetch("JEX_LEVEL_UP_20")->item->price);
  EXPECT_NE(price, ownPrice);
  Click("ButtonGift");
  EXPECT_FALSE(Seen("GetItemPrice")) << "the price should be hidden until the recipient is known";
  Click("ButtonGetItem");
  SearchForRecipient("Marlow");
  RunUntil([&] { return TextOf("GetItemPrice") == price; });
  Click("ButtonClearRecipient");
  EXPECT_EQ(TextOf("GetItemPrice"), ownPrice);
  SearchForRecipient("Marlow");
  RunUntil([&] { return TextOf("GetItemPrice") == price; });
  Click("ButtonGetItem");
  Click("ButtonCloseReceipt");
  EXPECT_EQ(Outcome(), Result::Gifted);
  AwaitCredits(4200 - std::stoi(price));
}

TEST_F(Checkout, WithTooFewCreditsNothingIsSentAndTheCheckoutStays) {
  Arrive();
  OpenItem("JEX_12_01_Driver");
  for (const char* aisle : {"ButtonPurchase", "ButtonRent", "ButtonGift"}) {
    Click(aisle);
    Me().credits = 1;
    Click("ButtonGetItem");
    RunUntil([&] { return Seen("Button2_2"); });
    Photograph(std::string("checkout-too-few-") + aisle);
    CloseDialog();
    Click("ButtonLeaveCheckout");
  }
  Click("ButtonPurchase");
  Click("ButtonGetItem");
  Click("Button2_1");
  AwaitText("All rewards");  // the goals, which bring credits
  EXPECT_EQ(Sent("purchase") + Sent("rent") + Sent("gift"), 0);
}

TEST_F(Checkout, FailedPurchaseIsNotRepeatedAndShowsTheServerBalance) {
  Arrive();
  const std::string purchase = PathOf("JEX_12_01_Driver", "/purchase");
  OpenItem("JEX_12_01_Driver");
  Click("ButtonPurchase");
  server.Fault("kind=apiError&value=ZazUraz_InsufficientCredits&operation=" + purchase);
  PayTwiceAtOnce();
  RunUntil([&] { return Seen("Button1") || Seen("Button2_2"); });
  Look("refused");
  CloseDialog();
  AwaitCredits(4200);
  EXPECT_EQ(Sent("purchase"), 1);
  EXPECT_FALSE(Club("JEX_12_01_Driver"));

  // The store completes the purchase, but its reply is lost.
  const int profiles = CallsOf("GetProfile");
  server.Fault("kind=drop&operation=" + purchase);
  PayTwiceAtOnce();
  Click("ButtonCloseReceipt");
  EXPECT_EQ(Outcome(), Result::Purchased) << "a purchase with a lost reply should count as bought";
  AwaitCredits(4200 - 900);
  EXPECT_EQ(Sent("purchase"), 2);
  EXPECT_EQ(CallsOf("GetProfile"), profiles + 1)
      << "the profile that confirmed the purchase should not be loaded again";
  EXPECT_TRUE(Club("JEX_12_01_Driver"));
}

TEST_F(Checkout, ClubSetPurchaseWithALostReplyStillSucceeds) {
  Arrive();
  OpenItem("JEX_BREEZE_SET");
  Click("ButtonPurchase");
  server.Fault("kind=drop&operation=" + PathOf("JEX_BREEZE_SET", "/purchase"));
  Click("ButtonGetItem");
  Click("ButtonCloseReceipt");
  EXPECT_EQ(Outcome(), Result::Purchased);
  EXPECT_EQ(Sent("purchase"), 1);
}

TEST_F(Checkout, RentalWithALostReplyStillSucceeds) {
  Arrive();
  const std::string rent = PathOf("JEX_12_01_Driver", "/rent");
  OpenItem("JEX_12_01_Driver");
  Click("ButtonRent");
  server.Fault("kind=drop&operation=" + rent);
  Click("ButtonGetItem");
  Click("ButtonCloseReceipt");
  EXPECT_EQ(Outcome(), Result::Rented);
  EXPECT_EQ(Sent("rent"), 1);
}

// Gifts and consumables don't show in the inventory: only the balance proves a purchase.
TEST_F(Checkout, LostReplyForGiftsAndConsumablesChargesOnce) {
  Arrive();
  OpenItem("JEX_BALL_PEBBLE");
  Click("ButtonPurchase");
  server.Fault("kind=drop&operation=" + PathOf("JEX_BALL_PEBBLE_OPTION_SET", "/purchase"));
  Click("ButtonGetItem");
  Click("ButtonCloseReceipt");
  EXPECT_EQ(Outcome(), Result::Purchased);
  const std::int32_t credits = Me().credits;
  EXPECT_LT(credits, 4200);

  OpenItem("JEX_BALL_PEBBLE");
  Click("ButtonGift");
  Click("ButtonGetItem");
  ChooseRecipient("Jordan");
  server.Fault("kind=drop&operation=" + PathOf("JEX_BALL_PEBBLE_OPTION_SET", "/gift"));
  Click("ButtonGetItem");
  RunUntil([&] { return Seen("ButtonCloseReceipt"); });
  EXPECT_EQ(TextOf("ReceiptRecipient"), "Jordan");
  Click("ButtonCloseReceipt");
  EXPECT_EQ(Outcome(), Result::Gifted);
  EXPECT_LT(Me().credits, credits);
  EXPECT_EQ(Sent("purchase") + Sent("gift"), 2);
}

TEST_F(Checkout, OutdatedBalanceIsNotMistakenForAPurchase) {
  Arrive();
  OpenItem("JEX_BALL_PEBBLE");
  Click("ButtonPurchase");
  Me().credits += 10;
  const std::string purchase = PathOf("JEX_BALL_PEBBLE_OPTION_SET", "/purchase");
  server.Fault("kind=apiError&value=ZazUraz_InsufficientCredits&operation=" + purchase);  // it isn't carried out
  server.Fault("kind=status&value=502&operation=" + purchase);
  Click("ButtonGetItem");
  CloseDialog();
  Click("ButtonLeaveCheckout");
  Click("ButtonCloseCard");
  EXPECT_EQ(Outcome(), Result::Back);
  AwaitCredits(4200);
}

TEST_F(Checkout, ItemsAboveThePlayersLevelAreRefusedBeforeSending) {
  Arrive();
  OpenItem("JEX_12_01_Driver");
  for (const std::string aisle : {"ButtonPurchase", "ButtonRent"}) {
    Click(aisle);
    const std::int32_t level = std::exchange(Me().level, 1);
    Click("ButtonGetItem");
    RunUntil([&] { return Seen("Button1"); });
    Look("beyond-" + aisle);
    CloseDialog();
    Me().level = level;
    Click("ButtonLeaveCheckout");
  }
  EXPECT_EQ(Sent("purchase") + Sent("rent"), 0);
}

TEST_F(Checkout, ApparelIsBoughtPermanently) {
  Arrive();
  OpenItem("JEX_GEAR_FOXWINDGLOVE");
  Look("piece");
  Click("ButtonPurchase");
  Look("piece-checkout");
  Click("ButtonGetItem");
  EXPECT_EQ(TextOf("ReceiptName"), "Foxwind glove");
  EXPECT_FALSE(Seen("ButtonEquipNow"));
  PollGameServerEventsCommand::PollEventsImmediately();
  RunUntil([] { return UserFiles::Read("analytics.txt").value_or("").find("Foxwind_glove") != std::string::npos; });
  Click("ButtonCloseReceipt");
  EXPECT_EQ(Outcome(), Result::Purchased);
  AwaitCredits(4200 - 110);
  Complete(GearProgressCommand::Create(nullptr));
  EXPECT_GT(GearLogic::CurrentLevelForGearCode("FoxwindGlove"), 0);
}

TEST_F(Checkout, FailedEquipOpensTheEquipmentScreen) {
  Arrive();
  OpenItem("JEX_12_01_Driver");
  Click("ButtonPurchase");
  Click("ButtonGetItem");
  TextOf("ReceiptAction");
  server.Fault("kind=errorCode&value=3&operation=GetInventory");
  Click("ButtonEquipNow");
  CloseDialog();
  Pass(0.5);
  EXPECT_FALSE(Seen("EquippedNotice"));
  EXPECT_FALSE(Club("JEX_12_01_Driver")->isEquipped);
  EXPECT_TRUE(Club("Jex_08_01_Driver10.5")->isEquipped);

  server.Fault("kind=errorCode&value=3&operation=SaveBag");
  Click("ButtonEquipNow");
  CloseDialog();
  Await<TopEquipmentCommand>();
  EXPECT_FALSE(Club("JEX_12_01_Driver")->isEquipped);
}

TEST_F(Checkout, LimitedApparelIsBoughtCardByCardOnTheSameCheckout) {
  Arrive();
  const auto piece = FindLimitedPiece();
  ASSERT_TRUE(piece);
  const Item before = *piece;
  const std::int32_t cards = GearLogic::CurrentGearCardCount(before.pathName);
  Open(piece);
  Look("limited");
  Click("ButtonPurchase");
  Me().credits = 1;
  Click("ButtonGetItem");
  CloseDialog();
  Me().credits = 4200;
  PayTwiceAtOnce();
  RunUntil([&] { return !Seen("ButtonGetItem") && Me().credits != 4200; });
  Look("limited-bought");
  RunUntil([&] { return Seen("ButtonGetItem"); });
  EXPECT_EQ(TextOf("Stock"), ToText(before.itemsRemaining - 1));
  EXPECT_EQ(GearLogic::CurrentGearCardCount(before.pathName), cards + 1);
  AwaitCredits(4200 - before.price);
  Click("ButtonLeaveCheckout");
  Click("ButtonCloseCard");
  EXPECT_EQ(Outcome(), Result::Purchased);
}

TEST_F(Checkout, LastApparelCardShowsThePieceAsMaxed) {
  Arrive();
  const auto piece = FindLimitedPiece();
  ASSERT_TRUE(piece);
  const auto progress = New<GetGearProgressRequest>();
  progress->userId = Me().userId;
  Send(progress);
  for (auto& held : progress->response->allGearProgress) held.gearCardCount = 9;
  GearLogic::HandleGearProgress(*progress->response, /*updateBlip=*/false);
  piece->isMaxedApparelItem = true;
  Open(piece);
  EXPECT_FALSE(CanPress("ButtonPurchase"));
  piece->isMaxedApparelItem = false;
  Open(piece);
  Click("ButtonPurchase");
  Click("ButtonGetItem");
  RunUntil([&] { return Me().credits != 4200; });
  Look("limited-maxed");
  EXPECT_EQ(TextOf("CardProgress"), ToUpper(StringTable::GetExpandedString("Equipment.Maxed")));
}

TEST_F(Checkout, PackIsOpenedOrReportedAsDelayed) {
  Arrive();
  auto& poller = PollGameServerEventsCommand::Instance();
  const double usualInterval = poller.CurrentPollingInterval();
  const std::string purchase = PathOf("JEX_APPAREL_PACK_SILVER", "/purchase");
  OpenItem("JEX_APPAREL_PACK_SILVER");
  Look("pack");
  Click("ButtonPurchase");
  Look("pack-checkout");
  server.NextReply(purchase, "<ItemList/>");
  server.Fault("kind=reply&times=0&operation=GetEvents", "<response ERR=\"0\"/>");
  const double paid = Clock::RealTime();
  Click("ButtonGetItem");
  RunUntil([&] { return Seen("Button1"); });
  EXPECT_GE(Clock::RealTime() - paid, 15);
  Look("pack-late");
  CloseDialog();
  EXPECT_EQ(poller.CurrentPollingInterval(), usualInterval);

  server.Post(server.Http() + "/control/clear", "");
  Click("ButtonGetItem");
  RunUntil([&] { return Find<SponsorshipPackOpeningCommand>() && Find<SponsorshipPackOpeningCommand>()->IsRunning(); });
  Look("pack-reveal");
  EXPECT_EQ(poller.CurrentPollingInterval(), usualInterval);
  Click("ButtonGeneric");
  Click("ButtonSkip");
  Click("ButtonGeneric");
  RunUntil([&] { return !Find<SponsorshipPackOpeningCommand>() && CanPress("ButtonGetItem"); });
}

// The button that pays appears in the place of the card's button.
TEST_F(Checkout, RepeatedTapsDoNotPayBeforeThePriceIsSeen) {
  Arrive();
  const std::int32_t credits = Me().credits;
  std::mt19937 chance(11);
  const auto any = [&](double from, double to) { return std::uniform_real_distribution(from, to)(chance); };
  for (int series = 0; series < 5 && !HasFailure(); ++series) {
    OpenItem("JEX_TALON_OPTION_SET");
    RunUntil([&] { return CanPress("ButtonPurchase"); });
    const Vector2 place = Fingers::PixelOf(*Seen("ButtonPurchase"));
    for (const double begin = Clock::UnscaledTime(); Clock::UnscaledTime() - begin < 1;) {
      const Vector2 pixel = place + Vector2(any(-12, 12), any(-12, 12));
      for (const auto phase : {Touch::Phase::Began, Touch::Phase::Ended}) {
        Input::InjectTouch(0, phase, pixel);
        world.Step();
      }
      Pass(any(0.1, 0.4));
    }
    EXPECT_TRUE(CanPress("ButtonGetItem")) << "the first tap should open the checkout with the price";
  }
  Pass(1);
  EXPECT_EQ(Me().credits, credits);
  EXPECT_EQ(Sent("purchase"), 0);
}
