#include "app/start/Bootstrap.h"
#include "engine/ui/touch/UiInput.h"
#include "menu/links/DeepLinkReceiver.h"
#include "shop/catalogue/ShoppingTest.h"
#include "shop/store/browse/TopShopCommand.h"

// Links from outside can reach the client at any time.
namespace {
struct OutsideLinks : ShoppingTest {
  void Follow(const std::string& address) { DeepLinkReceiver::HandleDeepLinkActivation("zuzu://" + address); }
  // Expects that nothing covers the friends screen, and goes home.
  void ExpectFriendsAndGoHome() {
    RunUntil([&] { return Seen("FindFriendsButton"); });
    // The click tests that nothing lies over the button, which seeing it would not show.
    Click("FindFriendsButton");
    Click("ButtonBack");
    RunUntil([&] { return Seen("ButtonPlay"); });
  }
};
}  // namespace

TEST_F(OutsideLinks, WorkDuringSignInAndOverOpenDialogs) {
  BuildFirstScene();
  Click("signInButton");
  Follow("Friends");  // there is no menu yet
  SignInAs("Mira", "member12");
  ExpectFriendsAndGoHome();

  PressBack();
  RunUntil([&] { return Seen("ButtonConfirm"); });
  Follow("Friends");
  ExpectFriendsAndGoHome();
  EXPECT_FALSE(Seen("ButtonConfirm")) << "following a link should close the question whether to quit";

  for (const char* ofHeader : {"ButtonHardCurrency", "ButtonPowerUp", "01_InfoButton"}) {
    SCOPED_TRACE(ofHeader);
    Click(ofHeader);
    Pass(1);
    Follow("Friends");
    ExpectFriendsAndGoHome();
  }
}

TEST_F(OutsideLinks, LeadFromScreenToScreen) {
  Arrive();
  const std::pair<const char*, const char*> rows[] = {
      {"ClubsDrivers", "TopShopCommand"},
      {"Options", "TopOptionsCommand"},
      {"PurchaseCoins", "PurchaseFlowCommand"},
      {"FreeCredits", "EarnCreditsCommand"},
      {"Profile", "ShowProfileCommand"},
      {"Friends", "FriendsCommand"},
      {"Invites", "InvitesCommand"},
      {"GameModes", "TopMenuPlayCommand"},
      {"tourneys/ready-go", "TournamentHomeCommand"},
      {"CountryClubs", "CountryClubCommand"},
      {"CoinRooms", "CreateMPGameCommand"},
      {"Shootouts", "ShootoutsActiveLandingCommand"},
      {"Sponsorships", "SponsorshipCommand"},
      {"zazuraz/item/JEX_12_01_Driver", "TopShopDetailCardCommand"},
  };
  // The client does not go home between the rows, so each link is followed from the screen that
  // the previous one opened.
  for (const auto& [address, screen] : rows) {
    SCOPED_TRACE(address);
    Follow(address);
    RunUntil([&] { return BaseCommand::FindCommand(BaseCommand::Root(), screen); });
    Pass(0.5);
  }
  PressBack();  // the item's card
  PressBack();  // the store
  RunUntil([&] { return Seen("ButtonPlay"); });
}

TEST_F(OutsideLinks, InvalidLinksShowAnErrorAndKeepTheScreen) {
  Arrive();
  Follow("ClubsPutters");
  RunUntil([&] { return Seen("ButtonFilter"); });
  // "Options/" is among them because its slash sets it apart from the valid "Options".
  for (const char* stale : {"nowhere", "Options/", "WinnersCircle", "Clash", "TieredSpender", "SaveAccount"}) {
    SCOPED_TRACE(stale);
    Follow(stale);
    CloseDialog();
    RunUntil([&] { return !Seen("Button1"); });
  }
  EXPECT_TRUE(Seen("ButtonFilter"));
  Follow("nowhere");
  Follow("Clash");  // one dialog at a time
  // One close must be enough: a second dialog in a queue would keep Button1 on screen, and the
  // wait would fail.
  CloseDialog();
  RunUntil([&] { return !Seen("Button1"); });
  Click("ButtonBack");
  RunUntil([&] { return Seen("ButtonPlay"); });
}

TEST_F(OutsideLinks, TakeNobodyOutOfARound) {
  StartRound();
  Follow("Friends");
  Pass(0.5);
  Photograph("link-in-round");
  PlayShot("surface=Fairway");
  EXPECT_FALSE(Seen("FindFriendsButton"));
}

TEST_F(OutsideLinks, OfUrgentMessagesWaitForTheEndOfTheRound) {
  StartRound({.holes = "hole_1"});
  PlayerLogic::AddPendingMessageId("news", true);
  server.NextReply("GetMessage", R"(<response ERR="0"><Message MessageId="news" IsUrgent="1" Name="cup"
      Header="New clubs" Body="Come and see" LinkType="4" LinkText="Store" JSON=""/></response>)");
  server.OrderShot("surface=Fairway");
  Swing();
  Click("ButtonEnter");
  AwaitShotSetup();
  // The round has a single hole, so the ball in the cup ends it and the link kept from ButtonEnter
  // may open the store.
  server.OrderShot("end=cup");
  Swing();
  // Presses whichever button is there in each turn, so the test does not depend on the number or
  // order of the closing screens.
  RunUntil([&] {
    for (const char* way : {"continueButton", "ButtonGeneric", "Button_Continue", "Button_Main_Menu"}) {
      if (GameObject* button = Seen(way)) UiInput::Click(button);
    }
    return Find<TopShopCommand>() != nullptr;
  });
}
