/*
 * Plays through wars between clubs on the client and a test server: starting one, earning coins
 * for the club, and seeing the result. Tests sign in as a member of a club that is ready to start
 * a war or already in one, then move the server's time forward to reach the next state. The client
 * hears of a change only when it polls, so jumps in time are followed by a poll or a restart. The
 * later tests check when the result panel may appear, which depends on whether the player is in a
 * game, at home or away.
 */
#include "clubs/CCLogic.h"
#include "clubs/CountryClubData.h"
#include "clubs/CountryClubDeepLinks.h"
#include "clubs/events/ClubContestPanels.h"
#include "clubs/home/CC_NavbarPanel.h"
#include "clubs/info/CCHomeInfoPanel.h"
#include "clubs/old/CountryClubInfoCommand.h"
#include "clubs/passes/CC_UsePassPanel.h"
#include "engine/ui/templates/PanelCheck.h"
#include "events/EventDeepLinks.h"
#include "events/clash/ClashNotificationPanel.h"
#include "events/coins/RoomSelectPanel.h"
#include "events/turfwar/TurfWarEventHomePanel.h"
#include "events/turfwar/TurfwarResultsPanel.h"
#include "menu/TopHomeMenuPanel.h"
#include "menu/TopMainMenuCommand.h"
#include "menu/header/NavbarPanel.h"
#include "multiplayer/game/LiveMatchTest.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "state/player/PlayerLogic.h"
#include "state/session/PushedEvents.h"

namespace {
struct TurfWars : LiveMatchTest {
  void Arrive(const char* name) {
    StartClient(name, "turfwar5");
    GoHome();
  }
  // Polls again at each check, because the state in CCLogic changes only after the client has
  // fetched the server's events.
  void AwaitState(TurfWarData::TurfWarState state) {
    RunUntil([&] {
      PollGameServerEventsCommand::PollEventsImmediately();
      return CCLogic::TurfWarState() == state;
    });
  }
  void Look(const std::string& name) {
    Pass(1.5);
    Photograph("turfwar-" + name);
    ExpectNoTextIsCut();
  }
  // Adds a 4:3 and a 20:9 picture to the usual one. The check for cut text runs within Look,
  // before these two sizes.
  void LookAtAllSizes(const std::string& name) {
    Look(name);
    Photograph("turfwar-" + name + "-tablet", 1024, 768);
    Photograph("turfwar-" + name + "-long", 1600, 720);
  }
  // Needs the home screen with a war in progress. If no war is on, a click on the billboard tries
  // to start one instead.
  TurfWarEventHomePanel* OpenWar() {
    Click("turfWarBillboardEntryPrefab");
    Click("Button_TurfWarHome");
    return Await<TurfWarEventHomePanel>();
  }
  // Polls shortly before the end, so that the player isn't absent when the war ends.
  void LetTheWarEnd() {
    // Stops 60 seconds before the 15 hours are over. The second jump of 120 seconds then passes
    // the end by a minute.
    server.LetTimePass(15 * 3600 - 60);
    PollGameServerEventsCommand::PollEventsImmediately();
    Pass(1);
    if (Find<ClashNotificationPanel>()) {  // a battle between clubs has begun, too
      Click("ButtonClose");
      RunUntil([&] { return !Find<ClashNotificationPanel>(); });
    }
    server.LetTimePass(120);
    PollGameServerEventsCommand::PollEventsImmediately();
  }
  void PlayForCoins() {
    const auto setup = New<GameSetupRequest>();
    setup->courseId = "LARK";
    setup->holes = "hole_3";
    setup->hole = 3;
    setup->coinsEntryFee = "100";
    StartAgainst({"Marlow"}, setup);
  }
  // Needs a signed-in player, so call it only after Arrive.
  static Player& Me() { return *PlayerLogic::CurrentPlayer(); }
};
}  // namespace

TEST_F(TurfWars, AreStartedPlayedAndRewarded) {
  Arrive("Gerda");
  server.Post(server.Http() + "/control/bots?mood=loses", "");
  Await<TopHomeMenuPanel>();
  AwaitText("Start the war!");
  Look("card-ready");
  // The first activation fails on purpose. The card must go back to its offer, since the second
  // click relies on it.
  server.Fault("operation=turfwaractivate&kind=errorCode&value=1");
  Click("turfWarBillboardEntryPrefab");
  CloseDialog();
  EXPECT_TRUE(Reads("Start the war!")) << "after an error, the card should still offer to start the war";
  Click("turfWarBillboardEntryPrefab");
  AwaitText("Looking for a rival club");
  Look("card-searching");

  server.LetTimePass(31);
  AwaitState(TurfWarData::TurfWarState::Active);
  Await<ClashNotificationPanel>();
  LookAtAllSizes("begins");
  Click("ButtonPlay");
  Await<RoomSelectPanel>();
  Look("rooms");
  PressBack();
  Await<TopHomeMenuPanel>();

  // Sets up a game for coins against one opponent. The hole is given twice, as a name and as a
  // number, and both must mean hole 3.
  const auto setup = New<GameSetupRequest>();
  setup->courseId = "LARK";
  setup->holes = "hole_3";
  setup->hole = 3;
  setup->gameType = GameType::StrokePlay;
  setup->gameMode = GameMode::Practice;  // the same mode as in the coin rooms
  setup->coinsEntryFee = "100";
  StartAgainst({"Marlow"}, setup);
  // The game asks for a pass before play can begin, so the panel has to be answered before
  // PlayToEnd.
  Await<CC_UsePassPanel>();
  Click("ButtonUsePass");
  PlayToEnd("end=cup");
  RunUntil([&] { return Seen("turfWarGameObject"); });  // the club's share of the coins
  GoOnToHome();
  ASSERT_TRUE(OpenWar());
  Look("war");
  ASSERT_FALSE(Me().turfWarLeaderboards.empty());
  EXPECT_EQ(Me().turfWarLeaderboards.front().playerName, "Gerda");
  EXPECT_EQ(Me().turfWarLeaderboards.front().coinsWon, 180);
  // The club's total equals Gerda's own entry, because hers is the only win so far.
  EXPECT_EQ(Me().turfWarState.front().countryClubCoinsWon, 180);

  // Polls shortly before the end, so that the player isn't absent when the war ends.
  const auto coins = Me().coins;
  server.LetTimePass(24 * 3600 - 120);
  PollGameServerEventsCommand::PollEventsImmediately();
  Pass(1);
  // The two jumps add up to 86,280 + 150 = 86,430 seconds, which is 30 seconds more than a day.
  server.LetTimePass(150);
  RunUntil([&] {
    PollGameServerEventsCommand::PollEventsImmediately();
    return Find<TurfwarResultsPanel>() != nullptr;
  });
  LookAtAllSizes("result");
  // The loop above may have polled several times, yet the result may be shown only once.
  EXPECT_EQ(world.Root()->FindAllInChildren<TurfwarResultsPanel>().size(), 1U);
  EXPECT_GE(Me().coins, coins + 200);
  Click("Button_Close");
  RunUntil([&] { return !Find<TurfwarResultsPanel>(); });
  AwaitText("Passes still needed: 4");
  Look("call-to-arms");
  Click("Button_Previous");
  AwaitText("Gerda");
  Look("last");
}

// The home screen also shows what other members and clubs do.
TEST_F(TurfWars, HomeCardFollowsTheStateOfTheWar) {
  Arrive("Gerda");
  AwaitText("Start the war!");
  // Makes the server announce a change, then lets the client fetch it at once. The client answers
  // the event by asking for the status of the contest.
  const auto hearNews = [this] {
    server.Post(server.Http() + "/control/event", R"(<e Code="168"/>)");
    PollGameServerEventsCommand::PollEventsImmediately();
  };
  // Replaces one status reply: 4 passes required less 3 spent leaves the 1 that the card must
  // show. The second piece of news gets the server's real state again, so the card returns to its
  // offer.
  server.NextReply("clubcontestgetstatus", R"(<response ERR="0"><TurfWarState>
    <e TurfWarState="C" PassesRequired="4" PassesSpent="3"/></TurfWarState></response>)");
  hearNews();
  AwaitText("Passes still needed: 1");
  Look("card-passes");
  hearNews();
  AwaitText("Start the war!");

  // The activation's connection is dropped, but the card must still show the search for a rival.
  server.Fault("operation=turfwaractivate&kind=drop");
  Click("turfWarBillboardEntryPrefab");
  AwaitText("Looking for a rival club");

  // A second client activates the war for Bento. Gerda's client does nothing itself and must learn
  // through polling that the war is active.
  casey.SignIn("Bento", "turfwar5");
  EXPECT_EQ(casey.Game(kGameServer, "turfwaractivate", R"("Values":"")").status, 200);
  server.LetTimePass(3);
  AwaitState(TurfWarData::TurfWarState::Active);
  Await<ClashNotificationPanel>();
  Click("ButtonClose");
  AwaitText("Vento Sul");
  // Gives a repeated announcement time to appear before the check that there is none.
  Pass(2);
  EXPECT_FALSE(Find<ClashNotificationPanel>()) << "the start of the war should be announced only once";
}

TEST_F(TurfWars, ShowRewardsClubsAndThePreviousWar) {
  Arrive("Kenta");
  AwaitText("Fjordside Putters");
  Look("card-war");
  server.Fault("operation=clubcontestgetstatus&kind=errorCode&value=1");
  Click("turfWarBillboardEntryPrefab");
  Click("Button_TurfWarHome");
  CloseDialog();
  ASSERT_TRUE(Await<TurfWarEventHomePanel>()) << "if the request fails, the screen should open with the profile's data";
  LookAtAllSizes("home");
  for (const auto& [tab, name] :
       {std::pair("Tab_Reward", "rewards"), std::pair("Tab_Leaderboard", "clubs"), std::pair("Tab_Help", "help")}) {
    Click(tab);
    LookAtAllSizes(name);
  }
  Click("Tab_Home");
  Click("Button_Previous");
  AwaitText("Monsoon Four");
  LookAtAllSizes("last-match");
  // The same button leads back, so this second click must show the current opponent again.
  Click("Button_Previous");
  AwaitText("Fjordside Putters");
  PressBack();
  RunUntil([&] { return !Find<TurfWarEventHomePanel>() && Seen("Button_TurfWarHome"); });

  PressBack();
  RunUntil([&] { return Seen("turfWarBillboardEntryPrefab"); });
}

TEST_F(TurfWars, OpenFromTheClubContestsScreen) {
  Arrive("Kenta");
  Await<TopHomeMenuPanel>();
  const auto clubBar = CreateCC_NavbarPanel();
  const auto mainBar = CreateNavbarPanel();
  Ref<CountryClubInfoCommand> club;
  ShootoutHookDeepLink link;
  // Opens the club screen on its contests page through a deep link. The command is also kept in
  // club, because the end of the test checks how it finished.
  link.createCommand = [&](BaseCommand* parent) -> Ref<BaseCommand> {
    using Display = CountryClubsDeepLink::InitDisplay;
    return club = CountryClubInfoCommand::Create(parent, std::nullopt, clubBar, mainBar, Display::ClubContest);
  };
  Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<ShootoutHookDeepLink>(link));
  auto* contests = Await<CC_ClubContestsPanel>();
  LookAtAllSizes("hub");
  const CountryClubEvent over;
  // Puts an event without any data into the panel, together with the player's real war, so that
  // both buttons can be tried.
  contests->Init(&over, Me().turfWarState.front());
  const int asked = CallsOf("GetCountryClubInfo");
  Click("ButtonClashEvent");  // opens the results, which this club no longer has
  RunUntil([&] { return CallsOf("GetCountryClubInfo") > asked; });
  Pass(2);
  Click("ButtonTurfWarEvent");
  Await<TurfWarEventHomePanel>();
  PressBack();
  RunUntil([&] { return !Find<TurfWarEventHomePanel>(); });
  EXPECT_TRUE(Find<CC_ClubContestsPanel>()) << "the back key should return to the contests screen";
  Click("ButtonTurfWarEvent");
  Click("Button_PlayNow");
  // Choosing to play must close the whole club command, and its result tells the caller to start a
  // game for the war.
  RunUntil([&] { return !club->IsRunning(); });
  EXPECT_EQ(club->result, CountryClubInfoCommand::Result::PlayTurfWarGame);
}

TEST_F(TurfWars, StayOnTheClubScreenDuringAClash) {
  Arrive("Kenta");
  Click("ButtonCountryClubs");
  const auto* club = Await<CCHomeInfoPanel>();
  ASSERT_TRUE(club);
  CountryClubData data;
  // The data carries the player's own club id, and its one event has an hour left. The war's
  // button must stay visible beside it.
  data.csClubId = CCLogic::GetClubId();
  data.clubEvents.emplace_back().timeToEndValue = 3600;
  Find<CCHomeInfoPanel>()->Init(data);
  EXPECT_TRUE(Seen("Button_TurfWarHome"));
  Look("beside-clash");
}

// If a turf war ends during a game, its result is shown after the game.
TEST_F(TurfWars, ResultWaitsForTheEndOfACoinGame) {
  Arrive("Kenta");
  AwaitText("Fjordside Putters");
  PlayForCoins();
  // The war ends in the middle of the game, with the client polling, so the client knows the
  // result while it must not show it yet.
  LetTheWarEnd();
  PlayToEnd("end=cup");
  EXPECT_FALSE(Find<TurfwarResultsPanel>());
  GoOnToHome();
  Await<TurfwarResultsPanel>();
  Look("result-after-game");
  Click("Button_Close");
  RunUntil([&] { return !Find<TurfwarResultsPanel>(); });
}

TEST_F(TurfWars, ResultIsShownAtTheNextStart) {
  Arrive("Kenta");
  AwaitText("Fjordside Putters");
  // An hour more than the 15 that the war still lasts. The client doesn't poll before it is
  // killed, so only the new start can bring the result.
  server.LetTimePass(16 * 3600);
  KillClientAndStartAgain();
  GoHome();
  Await<TurfwarResultsPanel>();
  Look("result-next-day");
  Click("Button_Close");
  RunUntil([&] { return !Find<TurfwarResultsPanel>(); });
}

TEST_F(TurfWars, ResultIsShownAgainIfARoundInterruptsIt) {
  Arrive("Kenta");
  AwaitText("Fjordside Putters");
  LetTheWarEnd();
  Await<TurfwarResultsPanel>();
  // Starts a round without closing the result, which removes the panel. Since the player never
  // dismissed it, it has to come back at home.
  StartRound({.holes = "hole_3"});
  EXPECT_FALSE(Find<TurfwarResultsPanel>());
  PlayShot("end=cup");
  GoOnToHome();
  Await<TurfwarResultsPanel>();
  Click("Button_Close");
  RunUntil([&] { return !Find<TurfwarResultsPanel>(); });
  // Closing the panel is what settles the matter: the session must no longer remember an end of a
  // war that the player hasn't been told about.
  EXPECT_FALSE(*SessionLogic::untoldTurfWarEnd);
}
