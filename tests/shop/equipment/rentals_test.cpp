#include "clubs/passes/CC_UsePassPanel.h"
#include "core/strings/StringTable.h"
#include "events/EventDeepLinks.h"
#include "menu/TopHomeMenuPanel.h"
#include "menu/TopMainMenuCommand.h"
#include "net/api/inventory/EquipPlayerItemsRequest.h"
#include "net/errors/ErrorDialogPanel.h"
#include "shop/catalogue/Item.h"
#include "shop/equipment/ClubLogic.h"
#include "shop/equipment/EquipmentTest.h"
#include "shop/equipment/rentals/ExpiredRentalCommand.h"
#include "shop/equipment/rentals/RentalNoticeCommand.h"
#include "shop/equipment/rentals/RentalNoticePanel.h"
#include "shop/equipment/screen/TopEquipmentCommand.h"
#include "shop/equipment/screen/TopEquipmentItemEntry.h"
#include "shop/store/offers/TopShopMyOffersPanel.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

namespace {
struct Rentals : EquipmentTest {
  void AwaitNotice() {
    Await<RentalNoticePanel>();
    Pass(1.2);
  }
  void SignInToNotice(const std::string& name) {
    StartClient(name, "rented4");
    AwaitNotice();
  }
  void Press(const std::string& name) {
    Pass(0.7);
    Click(name);
  }
  void PackOtherClubs(const std::string& picture) {
    AwaitText(StringTable::GetString("expiredRental"));
    Show(picture);
    Click("Button2_1");
    Await<TopEquipmentItemEntry>();
    Show(picture + " bag");
    Press("ButtonBack");
  }
  bool ServerSaysOwned(const std::string& id) { return ServersClub(id) && !ServersClub(id)->isRented; }
  std::int32_t Rows() { return std::int32_t(world.Root()->FindAllInChildren<RentalNoticeEntry>().size()); }
};

struct Notice {
  const char *player, *title;
  int rows;
};
struct RentalNotices : Rentals, testing::WithParamInterface<Notice> {};
}  // namespace

TEST_P(RentalNotices, AppearBeforeTheHomeScreen) {
  SignInToNotice(GetParam().player);
  Show(std::string("rental ") + GetParam().player);
  EXPECT_TRUE(Shows(StringTable::GetString(std::string("rentalNotice.") + GetParam().title)));
  EXPECT_EQ(Rows(), GetParam().rows);
  EXPECT_TRUE(Shows("720") && Shows("900") && Shows("ends in"));
  EXPECT_FALSE(Find<TopHomeMenuPanel>());
  Click("ButtonClose");
  GoHome();
}
INSTANTIATE_TEST_SUITE_P(
    Of, RentalNotices,
    testing::Values(Notice{"Remy", "ExpiredRentalTitle", 1}, Notice{"Rhea", "ExpiredRentalsTitle", 2},
                    Notice{"Nico", "NotEquippedRentalsTitle", 1}, Notice{"Nell", "NotEquippedRentalsTitle", 2},
                    Notice{"Sonny", "ExpireSoonRentalTitle", 1}, Notice{"Suki", "ExpireSoonRentalsTitle", 2},
                    Notice{"Lars", "DiscountExpiringSoon", 1}, Notice{"Lina", "DiscountsExpiringSoon", 2}),
    [](const auto& info) { return info.param.player; });

TEST_F(Rentals, ExpiredClubsCanBeBoughtOrRemovedFromTheBag) {
  SignInToNotice("Rhea");
  const auto credits = Me().credits;
  ClickOn(Seen("ButtonBuy"));
  RunUntil([&] { return Seen("doneMark"); });
  Pass(0.7);

  server.Fault("kind=errorCode&value=1&operation=SaveBag");
  Click("ButtonRemove");
  RunUntil([&] { return CallsOf("SaveBag") == 1; });
  Show("rental partly done");
  EXPECT_TRUE(ClientHasInBag(kRentedWedge));
  Press("ButtonRemove");
  GoHome();
  EXPECT_EQ(Me().credits, credits - 720);
  EXPECT_TRUE(ServerSaysOwned(kGaleDriver) && ServerHasInBag(kGaleDriver));
  EXPECT_FALSE(ServerHasInBag(kRentedWedge));
  EXPECT_TRUE(ServerHasInBag("JEX_08_01_LW")) << "the club that the rental had replaced should return to the bag";
  EXPECT_FALSE(ClubLogic::PlayerHasEquippedExpiredClubs());
  RentalNoticeCommand::Create(nullptr)->RunAndDestroy();
  AwaitNo<RentalNoticeCommand>();  // The discount lasts for days, and isn't offered after every round.
}

TEST_F(Rentals, DiscountReminderAppearsOncePerClub) {
  SignInToNotice("Lars");
  Click("ButtonClose");
  GoHome();
  RentalNoticeCommand::Create(nullptr)->RunAndDestroy();
  AwaitNo<RentalNoticeCommand>();
}

TEST_F(Rentals, BuyAllContinuesAfterAFailedPurchase) {
  SignInToNotice("Nell");
  const auto credits = Me().credits;
  const std::string wedge = std::string("/zazuraz/item/") + ToText(IdOf(kRentedWedge));
  server.Fault("kind=apiError&value=Unknown&operation=" + wedge + "/purchase");
  Click("ButtonBuyEquipAll");
  CloseDialog();
  AwaitNotice();
  Show("rental half bought");
  EXPECT_TRUE(ServerSaysOwned(kGaleDriver));

  Press("ButtonBuyEquipAll");
  GoHome();
  EXPECT_EQ(CallsOf("/zazuraz/item/" + ToText(IdOf(kGaleDriver)) + "/purchase"), 1);
  EXPECT_TRUE(ServerSaysOwned(kRentedWedge));
  EXPECT_TRUE(ServerHasInBag(kGaleDriver) && ServerHasInBag(kRentedWedge));
  RunUntil([&] { return Me().credits == credits - 720 - 560; });
}

TEST_F(Rentals, LostPurchaseReplyDoesNotOfferTheClubAgain) {
  SignInToNotice("Lars");
  server.Fault("kind=drop&operation=/zazuraz/item/" + ToText(IdOf(kGaleDriver)) + "/purchase");
  Click("ButtonBuy");
  GoHome();
  EXPECT_EQ(Me().credits, 4200 - 720);
}

TEST_F(Rentals, TooFewCreditsBuyNothing) {
  SignInToNotice("Lars");
  PlayerLogic::SetCreditBalance(719);
  Click("ButtonBuy");
  Show("rental too few credits");
  Click("ButtonBack");
  AwaitNotice();
  EXPECT_FALSE(ServerSaysOwned(kGaleDriver));
  Click("ButtonMyOffers");
  Await<TopShopMyOffersPanel>();
}

TEST_F(Rentals, ASetIsListedOnceAndEquippedWhole) {
  GoHome();
  Rent("JEX_BREEZE_IRON_SET");
  RentalNoticeCommand::Create(nullptr)->RunAndDestroy();
  AwaitNotice();
  EXPECT_EQ(Rows(), 1);
  EXPECT_TRUE(Shows("450"));
  Click("ButtonEquip");
  RunUntil([&] { return Seen("doneMark"); });
  EXPECT_TRUE(ClientHasInBag("JEX_BREEZE_Iron3") && ClientHasInBag("JEX_BREEZE_PW"));
  EXPECT_FALSE(ServerHasInBag("JEX_08_01_7I"));
}

TEST_F(Rentals, BuyingARentedClubKeepsItsColour) {
  const std::string copper = "JEX_RIDGE_Driver_COPPER", slate = "JEX_RIDGE_Driver_SLATE";
  GoHome();
  const auto before = Me().credits;
  Rent(slate);
  RunUntil([&] { return Me().credits != before; });
  const auto credits = Me().credits;
  RentalNoticeCommand::Create(nullptr)->RunAndDestroy();
  AwaitNotice();
  Show("rental of a colour");
  EXPECT_TRUE(Shows("1,120"));
  Click("ButtonBuyEquip");
  AwaitNo<RentalNoticeCommand>();
  EXPECT_TRUE(ServerSaysOwned(slate) && ServerHasInBag(slate));
  EXPECT_FALSE(ServersClub(copper));
  RunUntil([&] { return Me().credits == credits - 1120; });
}

TEST_F(Rentals, ColoursLoftsAndSetsAreBoughtTogetherAndPaidOnce) {
  const std::vector<std::string> rented = {"JEX_RIDGE_Driver_SLATE", "JEX_TALON_AW_CHROME", "JEX_TALON_SW_BLACK",
                                           "JEX_BREEZE_IRON_SET"};
  GoHome();
  for (const std::string& id : rented) {
    const auto before = Me().credits;
    Rent(id);
    RunUntil([&] { return Me().credits != before; });
  }
  RentalNoticeCommand::Create(nullptr)->RunAndDestroy();
  AwaitNotice();
  EXPECT_EQ(Rows(), 4);
  EXPECT_TRUE(Shows("2,360"));
  const auto credits = Me().credits;
  for (const std::string& id : {rented[0], rented[2]}) {
    server.Fault("kind=drop&operation=/zazuraz/item/" + ToText(IdOf(id)) + "/purchase");
  }
  Click("ButtonBuyEquipAll");
  AwaitNo<RentalNoticeCommand>();
  for (const std::string& id : {rented[0], rented[1], rented[2], std::string("JEX_BREEZE_Iron7")}) {
    EXPECT_TRUE(ServerSaysOwned(id) && ServerHasInBag(id)) << id;
  }
  RunUntil([&] { return Me().credits == credits - 2360; });
}

TEST_F(Rentals, ClubsForCoinsAreNotBoughtForCredits) {
  GoHome();
  RentForCoins("JEX_SOVEREIGN_SW");
  const auto alone = RentalNoticeCommand::Create(nullptr);
  alone->RunAndDestroy();
  AwaitNo<RentalNoticeCommand>();  // A single club for coins gets no notice.

  RentForCoins("JEX_SOVEREIGN_Putter");
  RentalNoticeCommand::Create(nullptr)->RunAndDestroy();
  AwaitNotice();
  Show("rental coins only");
  EXPECT_FALSE(Seen("ButtonBuyEquipAll"));
  Click("ButtonClose");
  AwaitNo<RentalNoticeCommand>();

  Rent(kGaleDriver);
  RentalNoticeCommand::Create(nullptr)->RunAndDestroy();
  AwaitNotice();
  Show("rental coins and credits");
  Click("ButtonBuyEquipAll");
  AwaitNo<RentalNoticeCommand>();
  EXPECT_TRUE(ServerSaysOwned(kGaleDriver));
  EXPECT_FALSE(ServerSaysOwned("JEX_SOVEREIGN_SW"));
  EXPECT_TRUE(ServerHasInBag(kGaleDriver) && ServerHasInBag("JEX_SOVEREIGN_SW"));
}

TEST_F(Rentals, RentalExpiringOnScreenCanStillBeBought) {
  SignInToNotice("Suki");
  world.Step(56 * 60);
  Show("rental ran out");
  EXPECT_FALSE(Shows("Rental ends in"));
  EXPECT_TRUE(Shows("Discount ends in"));
  EXPECT_TRUE(std::ranges::find(Me().clubItems, kGaleDriver, &ClubItem::id)->isRentalExpired);
  EXPECT_TRUE(Seen("ButtonBuy"));
  EXPECT_TRUE(Shows("720"));
  world.Step(48 * 3600);
  Show("rental discount ran out");
  EXPECT_FALSE(Shows("720"));
}

TEST_F(Rentals, RentalExpiringOnScreenCannotBeEquipped) {
  SignInToNotice("Nico");
  EXPECT_TRUE(Seen("ButtonEquip"));
  world.Step(3 * 24 * 3600);
  Show("rental ran out unused");
  EXPECT_FALSE(Seen("ButtonEquip"));
  EXPECT_TRUE(Seen("ButtonBuy"));
}

TEST_F(Rentals, EquipAllSkipsExpiredRentals) {
  SignInToNotice("Nell");
  const auto endRentalOf = [&](const std::string& id) {
    for (auto* row : world.Root()->FindAllInChildren<RentalNoticeEntry>()) {
      if (row->itemReference.id == id) row->OnTimerComplete();
    }
  };
  endRentalOf(kRentedWedge);
  Show("rental partly over");
  Click("ButtonEquipAll");
  GoHome();
  EXPECT_TRUE(ServerHasInBag(kGaleDriver));
  EXPECT_FALSE(ServerHasInBag(kRentedWedge));
}

TEST_F(Rentals, NoticeUpdatesWhenTheRentalExpires) {
  SignInToNotice("Sonny");
  world.Step(3600);
  Pass(0.5);
  Show("rental ended on screen");
  EXPECT_TRUE(Shows(StringTable::GetString("rentalNotice.ExpiredRentalTitle")));
  EXPECT_TRUE(Shows(StringTable::GetString("rentalNotice.DiscountExpires")));
}

TEST_F(Rentals, RentalExpiringWhileTheBagIsOpenIsRemoved) {
  SignInToNotice("Sonny");
  Click("ButtonClose");
  GoHome();
  const auto rented = std::ranges::find(Me().clubItems, std::string(kGaleDriver), &ClubItem::id);
  const double left = (rented->rentalExpiration - DateTime::UtcNow()).TotalSeconds();
  world.Step(left - 20);
  server.LetTimePass(int(left) - 20);
  const auto bag = TopEquipmentCommand::CreateWithoutZazUrazLink(nullptr);
  bag->Run();
  Await<TopEquipmentItemEntry>();
  Show("bag with a rental");
  EXPECT_TRUE(Seen("rentalSection"));

  ClickOn(Seen("Button_putter"));  // The player's own changes must survive the end of the rental.
  for (const auto* card : world.Root()->FindAllInChildren<TopEquipmentItemEntry>()) {
    if (card->currentItem->gameObjectId == "JEX_08_01_Putter") ClickOn(card->gameObject);
  }
  ClickOn(Seen("ButtonEquip"));
  const std::string load = "/zazuraz/items/inventory/";
  const int loads = CallsOf(load);
  server.Fault("kind=status&value=500&times=0&operation=" + load);
  server.LetTimePass(22);
  RunUntil([&] { return ServerHasInBag("JEX_08_01_Putter") && CallsOf(load) > loads + 1; });
  EXPECT_TRUE(bag->IsRunning() && !Find<ErrorDialogPanel>()) << "a failed background reload should not show an error";
  server.Post(server.Http() + "/control/clear", "");
  ClickOn(Seen("Button_driver"));
  RunUntil([&] { return !Seen("rentalSection"); });
  Show("bag without it");
  EXPECT_FALSE(ServerHasInBag(kGaleDriver));
}

TEST_F(Rentals, AFailedEquipLeadsToTheBag) {
  SignInToNotice("Nell");
  server.Fault("kind=errorCode&value=1&operation=SaveBag");
  Click("ButtonEquipAll");
  CloseDialog();
  Await<TopEquipmentItemEntry>();
  Pass(0.5);
  for (const auto* card : world.Root()->FindAllInChildren<TopEquipmentItemEntry>()) {
    if (card->currentItem->IsRented()) ClickOn(card->gameObject);
  }
  Show("bag rented");
  Click("ButtonBack");
  GoHome();
}

TEST_F(Rentals, NoGameBeginsWithAnExpiredClub) {
  SignInToNotice("Remy");
  Click("ButtonClose");
  GoHome();
  const auto cancelled = ExpiredRentalCommand::Create(nullptr);
  cancelled->Run();
  Show("rental before a game");
  Click("Button2_2");
  RunUntil([&] { return cancelled->result == ExpiredRentalCommand::Result::CancelGame; });

  const auto check = ExpiredRentalCommand::Create(nullptr);
  check->Run();
  server.Fault("kind=apiError&value=Unknown&operation=/zazuraz/items/equip/");
  Click("Button2_1");
  Await<TopEquipmentItemEntry>();
  Press("ButtonBack");
  CloseDialog();
  Click("Button2_1");
  Await<TopEquipmentItemEntry>();
  Press("ButtonBack");
  RunUntil([&] { return check->result == ExpiredRentalCommand::Result::PlayGame; });
  EXPECT_TRUE(ServerHasInBag(kDriver));
}

TEST_F(Rentals, ExpiredClubOpensTheBagBeforeARound) {
  SignInToNotice("Remy");
  Click("ButtonClose");
  GoHome();
  Click("ButtonPlayMenu");
  RunUntil([&] { return Seen("Courses"); });
  ClickOn(Seen("Courses"));
  for (const char* button : {"ButtonCourse00", "ButtonType01", "ButtonTeeOff"}) Click(button);
  PackOtherClubs("round with an ended rental");
  EXPECT_TRUE(ServerHasInBag(kDriver));
  Click("ButtonTeeOff");
  RunUntil([] { return GameLogic::HasGameSession(); });
}

TEST_F(Rentals, RoundRestartsAfterAnExpiredClubIsReplaced) {
  GoHome();
  Rent(kGaleDriver);
  Send(New<EquipPlayerItemsRequest>(ItemType::Club, kGaleDriver));
  StartRound();
  const std::string played = GameLogic::Game().gameId;
  server.LetTimePass(25 * 3600);
  for (const char* button : {"ButtonMenu", "restartButton", "ButtonConfirm"}) Click(button);
  PackOtherClubs("again with an ended rental");
  AwaitShotSetup();
  EXPECT_NE(GameLogic::Game().gameId, played);
}

TEST_F(Rentals, BattleContinuesAfterAnExpiredClubIsReplaced) {
  StartClient("Alex", "larkclub5");
  GoHome();
  Rent(kGaleDriver);
  Send(New<EquipPlayerItemsRequest>(ItemType::Club, kGaleDriver));
  server.LetTimePass(25 * 3600);
  KillClientAndStartAgain();
  GoHome();
  Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<BattleDeepLink>());
  Click("VelMoraMode1_Button");
  PackOtherClubs("battle with an ended rental");
  Await<CC_UsePassPanel>();
}

TEST_F(Rentals, TooManyClubsInOnePurchaseShowAnExplanation) {
  SignInToNotice("Lina");
  server.Fault("kind=apiError&value=ZazUraz_IdListTooLong&operation=/zazuraz/items");
  Click("ButtonBuyAll");
  AwaitText(StringTable::GetString("error.renTooManyItems"));
  Click("ButtonCancel");
  AwaitNo<ConfirmDialogCommand>();
  Press("ButtonBuyAll");
  GoHome();
  EXPECT_TRUE(ServerSaysOwned(kGaleDriver) && ServerSaysOwned(kRentedWedge));
}
