/*
 * Drives the game client against a test server and checks the shootout contest from the home card
 * to the final result. A test signs in an account whose progress suits the case, clicks objects by
 * name and waits until panels or texts appear. Beside the client, control requests to the server
 * end phases, post results or choose how opponents play, and injected faults make chosen calls
 * fail. The client learns of a new phase by polling, so the order is change, poll, wait. Moods and
 * faults have to be set before the click that depends on them.
 */
#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "engine/web/WebTransfer.h"
#include "events/coins/RoomSelectPanel.h"
#include "events/shootouts/card/ShootoutsMainMenuEntry.h"
#include "events/shootouts/card/ShootoutsMainMenuTestCommand.h"
#include "events/shootouts/card/ShootoutsRoomSelectEntryPanel.h"
#include "events/shootouts/landing/ShootoutsLandingNotices.h"
#include "events/shootouts/landing/ShootoutsLandingPanel.h"
#include "events/shootouts/prizes/ShootoutsPrizesInfoPopup.h"
#include "events/shootouts/theme/ShootoutsThemeManager.h"
#include "menu/TopHomeMenuPanel.h"
#include "menu/TopMenuPlayPanel.h"
#include "multiplayer/game/LiveMatchTest.h"
#include "multiplayer/game/MPTurnIndicatorPanel.h"
#include "multiplayer/match/panels/MPVersusPanel.h"
#include "net/api/events/GetShootoutRequest.h"
#include "net/errors/ErrorDialogPanel.h"
#include "net/events/ClubEvents.h"
#include "net/events/EventCode.h"
#include "net/events/EventList.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "play/game/holeinfo/HoleInfoPanel.h"
#include "shop/catalogue/purchase/PurchaseFlowPanel.h"
#include "shop/store/card/TopShopDetailCardPanel.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameEventHandlers.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"

namespace {
// Adds the shootout steps that several tests share to the live match fixture, which supplies the
// server, the world and the waiting calls.
struct Shootouts : LiveMatchTest {
  // Returns right after the click on the card, without waiting for a screen. What opens depends on
  // the account: Stella gets the rules first, while Selma can go straight to ButtonPlayNow.
  // Callers therefore wait for what they expect.
  void OpenFromHome(const std::string& name, const std::string& password = "shootout3") {
    StartClient(name, password);
    GoHome();
    Click("ShootoutCard");
  }
  // Ends only the current phase of the contest. A round takes two calls, one to end play and one
  // to end the counting of the scores. The immediate poll spares the test the wait for the
  // client's next regular one.
  void EndPhase() {
    server.Post(server.Http() + "/control/contest?name=Harbour%20Shootout", "");
    PollGameServerEventsCommand::PollEventsImmediately();
  }
  // Posts results under par for the whole round.
  void PlayHoles(const std::string& player) {
    // The results go straight to the server, so the client plays nothing and its own screen state
    // doesn't change here. The three requests name the holes LARK:1, LARK:2 and LARK:3, which
    // makes a full round.
    for (int hole = 1; hole <= 3; ++hole) {
      const RawReply reply = server.Post(server.Http() + "/control/result?name=Harbour%20Shootout&player=" + player +
                                             "&score=-3&card=LARK:" + std::to_string(hole) + ":4:1",
                                         "");
      // An expectation rather than an assertion, so the remaining holes are still posted after a
      // refusal, and the reply's body tells the reason.
      EXPECT_EQ(reply.status, 200) << reply.body;
    }
  }
  // The buttons of one kind, in their order on the screen.
  std::vector<GameObject*> Buttons(ShootoutsButton::ArchetypeType archetype) {
    // The result is empty if no button of this kind exists. Callers that index it should first
    // have waited for the screen that holds the buttons.
    std::vector<GameObject*> found;
    for (const auto* button : world.Root()->FindAllInChildren<ShootoutsButton>()) {
      if (button->GetArchetype() == archetype) found.push_back(button->gameObject);
    }
    return found;
  }
  // Passes the object along with its name, because buttons of one kind can share a name and the
  // name alone wouldn't say which one is meant.
  void Tap(GameObject* object) { Click(object->name, object); }
  // A tap shows the name of one prize at a time. The ball prize opens its card from the shop.
  void AskAboutPrizes(const std::string& picture) {
    using Archetype = ShootoutsButton::ArchetypeType;
    std::string name;
    for (const std::size_t prize : {0U, 1U}) {
      Tap(Buttons(Archetype::LandingPrizePopupInfo).at(prize));
      RunUntil([&] { return Find<ShootoutsPrizesInfoPopup>() != nullptr; });
      // The second prize is tapped without closing the first popup, so this count also checks that
      // popups replace each other instead of piling up.
      EXPECT_EQ(world.Root()->FindAllInChildren<ShootoutsPrizesInfoPopup>().size(), 1U);
      const std::string told = Find<ShootoutsPrizesInfoPopup>()->gameObject->FindInChildren<Label>()->Text();
      // The exchange stores the new text and hands back the previous one. On the first pass the
      // previous text is still empty, so the popup must say something; on the second pass it must
      // differ from the first prize's name.
      EXPECT_NE(told, std::exchange(name, told));
      Pass(0.2);
      Photograph("shootout-" + picture + std::to_string(prize));
    }
    Tap(Buttons(Archetype::LandingPrizeBallDetailCard).front());
    Await<TopShopDetailCardPanel>();
    Look(picture + "-card");
    Click("ButtonCloseCard");
    // Callers go on clicking on the screen below, so the helper returns only after the card is
    // gone.
    RunUntil([&] { return !Find<TopShopDetailCardPanel>(); });
  }
  // The second of waiting lets animations and late updates settle before the picture is taken.
  void Look(const std::string& name) {
    Pass(1);
    Photograph("shootout-" + name);
  }
};
}  // namespace

TEST_F(Shootouts, HomeCardShowsTheNextShootoutAfterTheEnd) {
  StartClient("Stella", "shootout3");
  GoHome();
  const std::string first = SessionLogic::ActiveShootoutId();
  // A week is 604,800 seconds. The id is remembered before the jump, because the test recognises
  // the next shootout only by an id that differs from it.
  SkipTime(7 * 24 * 3600);
  RunUntil([&] { return SessionLogic::ActiveShootoutId() != first; });
  Look("next-at-home");
}

// The reply to the earlier of two requests comes last.
TEST_F(Shootouts, AnOutdatedReplyIsReplacedByCurrentData) {
  StartClient("Stella", "shootout3");
  GoHome();
  // This is the model that the home card itself uses, so data set on it below acts on the running
  // client.
  const ShootoutsModelPtr model = Await<ShootoutsMainMenuTestCommand>()->GetShootoutsModel();
  RunUntil([&] { return model->activeShootoutData.has_value(); });
  Pass(1);
  ASSERT_FALSE(HasFailure());
  // A copy by value, so changing the name here leaves the model alone. The invented name later
  // shows whether the model still holds the outdated data.
  GetShootoutResponse earlier = *model->activeShootoutData;
  earlier.shootout.name = "Former Shootout";
  WebTransfer::SetLine([](const std::string& url) {
    // The "&" at the end of the search text keeps the delay away from GetShootoutPrizes, whose
    // name begins the same way. Two seconds leave time to put the outdated data into the model
    // while the new request is under way.
    return WebTransfer::Trip{.delay = url.find("opn=GetShootout&") != url.npos ? 2.0 : 0, .isLost = false};
  });
  const int calls = CallsOf("GetShootout");
  // The event goes directly to the client's handler, without the server, and makes the client ask
  // for the shootout again. The calls are counted before it, so that the wait below can't miss the
  // new request.
  const auto assigned = std::make_shared<ShootoutPlayerAssignedEvent>();
  assigned->code = int(EventCode::ShootoutPlayerAssigned);
  RavorerRequestHandler::Instance().DispatchEvents({{assigned}});
  RunUntil([&] { return CallsOf("GetShootout") > calls; });
  // Plays the part of the late reply. The newer request is still being delayed at this moment, and
  // its reply has to replace the former name, or the last wait never ends.
  model->SetActiveShootoutData(earlier);
  RunUntil([&] { return model->activeShootoutData->shootout.name != earlier.shootout.name; });
}

// Players who don't know the rules read them first, once.
TEST_F(Shootouts, BeginWithTheRules) {
  OpenFromHome("Stella");
  AwaitText("Three rounds");
  Look("rules");
  Click("ButtonNotNow");
  Await<TopHomeMenuPanel>();
  // On the second visit the client must go straight to the levels. If the rules came up again,
  // ButtonJoin would not be seen.
  Click("ShootoutCard");
  RunUntil([&] { return Seen("ButtonJoin"); });
  Look("levels-of-beginner");
  // The same button is tried against different refusals. This code must lead to a message, while
  // the next one must open the purchase flow, where the player can get more coins.
  server.Fault("kind=errorCode&operation=JoinShootout&value=3154");
  Click("ButtonJoin");
  AwaitText("Not open to you");
  Look("refused");
  CloseDialog();
  server.Fault("kind=errorCode&operation=JoinShootout&value=3083");
  Click("ButtonJoin");
  Await<PurchaseFlowPanel>();
  Look("too-poor");
  Click("ButtonBack");
  const auto openMultiplayer = [](bool isOpen) {
    // Changes one flag in a copy of the whole configuration and adds the copy back, so the other
    // settings keep their values.
    MobileConfigVars settings = MobileConfigRepository::Vars();
    settings.multiplayer.isEnabled = isOpen;
    MobileConfigRepository::Add(settings);
  };
  openMultiplayer(false);
  Click("ButtonJoin");
  AwaitText("Multiplayer is closed");
  CloseDialog();
  openMultiplayer(true);
  Click("ButtonJoin");
  RunUntil([&] { return Seen("ButtonPlayNow"); });
  // Checked after several failed attempts and one that succeeded. If a refused attempt had cost
  // coins as well, the balance would be lower than this.
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->coins, 124'900);
  // Multiplayer is closed a second time because joining and playing are separate steps, and each
  // has to respect the setting.
  openMultiplayer(false);
  Click("ButtonPlayNow");
  AwaitText("Multiplayer is closed");
  Look("without-multiplayer");
}

TEST_F(Shootouts, PlayersWhoJoinedOnAnotherDeviceCanPlay) {
  OpenFromHome("Stella");
  Click("ButtonNotNow");
  Await<TopHomeMenuPanel>();
  Click("ShootoutCard");
  RunUntil([&] { return Seen("ButtonJoin"); });
  // Joins with the same account behind the client's back, while the client still shows ButtonJoin.
  // An ERR of 0 means that the server accepted it. The client's own click then comes too late, but
  // must still lead to ButtonPlayNow rather than to an error.
  RawClient otherDevice(server);
  otherDevice.SignIn("Stella", "shootout3");
  EXPECT_EQ(AttributeOf(otherDevice.Game(kGameServer, "JoinShootout",
                                         "\"ShootoutId\":\"" + SessionLogic::ActiveShootoutId() +
                                             "\",\"ShootoutSectionId\":\"orchard\""),
                        "ERR"),
            "0");
  Click("ButtonJoin");
  RunUntil([&] { return Seen("ButtonPlayNow"); });
  EXPECT_EQ(CallsOf("JoinShootout"), 2);
}

TEST_F(Shootouts, ArePlayedHoleByHole) {
  // Opponents that tie are needed for the tie-break below, so the mood is set before the game is
  // set up.
  server.Post(server.Http() + "/control/bots?mood=ties", "");
  OpenFromHome("Selma");
  Click("ButtonPlayer");
  RunUntil([&] { return !Seen("ButtonPlayNow"); });
  Look("profile");
  Click("ButtonBack");
  Click("ButtonPlayNow");
  // Selma's account has already finished hole 1, so her game starts at hole 2 of 3, and the versus
  // panel and the hole info must agree on that.
  RunUntil([&] { return Find<MPVersusPanel>() && Reads("Hole 2 of 3"); });
  RunUntil([&] { return Find<HoleInfoPanel>() && Reads("2/3"); });
  Look("hole-info");
  Click("Button_Continue");
  Await<MPTurnIndicatorPanel>();
  AwaitText("Hole 2 of 3");
  Look("turn");
  AwaitShotSetup();

  // An interrupted player goes on with the same hole of the round.
  KillClientAndStartAgain();
  RunUntil([&] { return Find<MPVersusPanel>() && Reads("Hole 2 of 3"); });
  AwaitShotSetup();
  EXPECT_TRUE(Reads("2/3"));
  Click("ButtonMenu");
  Click("scorecardButton");
  Click("shootoutsToggle");
  // Only hole 1 is finished at this point, so the card says 1/3 although hole 2 is being played.
  AwaitText("1/3");
  Look("card-in-game");
  Click("continueButton");

  // The tie-break hole doesn't count as a hole of the round.
  PlayTurn("end=cup");
  RunUntil([&] { return GameLogic::IsTiebreakerHole() && Find<MPTurnIndicatorPanel>(); });
  AwaitText("Hole 2 of 3");
  Look("tie");
  AwaitShotSetup();
  // During a tie-break the forfeit message has to be the plain text for coin games.
  EXPECT_EQ(GameLogic::GetForfeitMessageCoins(), StringTable::GetString("ForfeitMessageCoins"));
  PlayTurn("end=cup");
  Click("ButtonMenu");
  Click("scorecardButton");
  Click("shootoutsToggle");
  // Hole 2 now counts as finished, which moves the card from 1/3 to 2/3. The tie-break turn just
  // played must not raise it to 3/3.
  AwaitText("2/3");
  Look("card-in-tie");
  Click("continueButton");
  PlayToEnd("end=cup");
  AwaitText("Holes to go: 1");
  Look("winner");
  GoOnUntil([&] { return Find<ShootoutsLandingPanel>(); });
  RunUntil([&] { return Seen("ButtonPlayNow") && Reads("Hole 3 of 3"); });
  Look("after-game");

  // The server refuses the next game, because the round is over.
  server.Fault("kind=errorCode&operation=GameSetup&value=3157");
  Click("ButtonPlayNow");
  AwaitText("You can’t play in this round any more.");
  Look("not-in-round");
  CloseDialog();
  RunUntil([&] { return Seen("ButtonPlayNow"); });
}

// A hole that was begun in time can be played to its end, even after an interruption.
TEST_F(Shootouts, GoOnWhenTheRoundEndsDuringAGame) {
  server.Post(server.Http() + "/control/bots?mood=loses", "");
  constexpr int minutesToEnd = 820, secondsToPlay = 100;
  // 820 * 60 - 100 = 49,100 seconds, which leaves 100 seconds of the round. The client starts
  // after this jump and so sees a round that is about to end.
  server.LetTimePass(minutesToEnd * 60 - secondsToPlay);
  OpenFromHome("Selma");
  Click("ButtonPlayNow");
  RunUntil([&] { return Seen("Button_Continue"); });
  Click("Button_Continue");
  AwaitShotSetup();
  KillClientAndStartAgain();
  // Uses up the remaining 100 seconds while the client is coming back, so the game is resumed
  // after the end of the round.
  server.LetTimePass(secondsToPlay);
  RunUntil([&] { return Find<MPVersusPanel>() && Reads("Hole 2 of 3"); });
  AwaitShotSetup();
  EXPECT_TRUE(Reads("2/3"));
  Look("after-round-end");
  PlayToEnd("end=cup");
  // Hole 3 was never played, but no hole is left to go, because the round ended during hole 2.
  AwaitText("Holes to go: 0");
  Look("winner-after-round-end");
  GoOnUntil([&] { return Find<ShootoutsLandingPanel>(); });
  AwaitText("Adding up the scores");
  Look("landing-after-round-end");
}

// The round ends between the setup of the game, which takes the fee, and the first turn.
TEST_F(Shootouts, AGameSetUpJustBeforeTheRoundEndsIsPlayed) {
  constexpr int minutesToEnd = 820, minutesLeft = 5;
  // (820 - 5) * 60 = 48,900 seconds, so five minutes remain when the player opens the shootout.
  server.LetTimePass((minutesToEnd - minutesLeft) * 60);
  OpenFromHome("Selma");
  RunUntil([&] { return Seen("ButtonPlayNow"); });
  // Keeps the setup pending until the release below. The wait for the first GameSetup call makes
  // sure that the request was sent in time, before the clock moves.
  server.Fault("kind=hold&operation=GameSetup");
  Click("ButtonPlayNow");
  RunUntil([&] { return CallsOf("GameSetup") == 1; });
  // Moves the client's clock forward by the five minutes that are left, so the round is over when
  // the setup is answered.
  Clock::SetByHand((DateTime::UtcNow() + TimeSpan::FromMinutes(minutesLeft)).Ticks());
  server.Post(server.Http() + "/control/release", "");
  // Waiting for an error dialog too lets a wrong refusal fail at the check below, instead of only
  // running into the time limit.
  RunUntil([&] { return Seen("Button_Continue") || Find<ErrorDialogPanel>(); });
  EXPECT_TRUE(Reads("2/3"));
}

// A tie-break doesn't count for the shootout, and the hole was finished before.
TEST_F(Shootouts, ATimeoutInATieBreakDoesNotEndTheShootout) {
  server.Post(server.Http() + "/control/bots?mood=ties", "");
  OpenFromHome("Selma");
  Click("ButtonPlayNow");
  RunUntil([&] { return Seen("Button_Continue"); });
  Click("Button_Continue");
  AwaitShotSetup();
  PlayTurn("end=cup");
  RunUntil([&] { return GameLogic::IsTiebreakerHole() && Find<MPTurnIndicatorPanel>(); });
  AwaitShotSetup();
  // The limit has to be changed before the timer starts. Five seconds keep the test short.
  Game().shotTimeout = 5;
  GameLogic::StartShotTimer();
  RunUntil([&] { return GameLogic::LocalMultiplayerSession()->isDQ; });
  // Hole 2 was finished before the tie-break, so hole 3 stays open in spite of the timeout. The
  // same timeout on a counting hole ends the round, as TimingOutOnAHoleEndsThePlayersRound shows.
  AwaitText("Holes to go: 1");
  Look("tie-lost-by-clock");
  EXPECT_EQ(TextOf("gameScores"), "1") << "the winner's score should only count the hole before the tie-break";
  EXPECT_FALSE(Reads("tiebreak"));
  GoOnUntil([&] { return Find<ShootoutsLandingPanel>(); });
  RunUntil([&] { return Seen("ButtonPlayNow") && Reads("Hole 3 of 3"); });
  Look("after-tie-lost-by-clock");
}

TEST_F(Shootouts, ContinueAfterTheOpponentForfeits) {
  server.Post(server.Http() + "/control/bots?mood=leaves", "");
  OpenFromHome("Selma");
  Click("ButtonPlayNow");
  RunUntil([&] { return Seen("Button_Continue"); });
  Click("Button_Continue");
  AwaitShotSetup();
  // This shot doesn't end in the cup, so the hole is still open when the opponent leaves and the
  // remaining player has to finish it alone.
  PlayTurn("feet=6");
  AwaitText("HAS FORFEITED");
  Look("left-alone");
  AwaitShotSetup();
  EXPECT_FALSE(Game().isComplete);
  PlayToEnd("end=cup");
  AwaitText("Holes to go: 1");
  Look("winner-left-alone");
  EXPECT_EQ(TextOf("winnerLabel"), "Winner");
  GoOnUntil([&] { return Find<ShootoutsLandingPanel>(); });
  RunUntil([&] { return Seen("ButtonPlayNow") && Reads("Hole 3 of 3"); });
}

// Some servers may end a game as soon as only one player is left.
TEST_F(Shootouts, ExplainThatAnUnfinishedHoleDoesNotCount) {
  OpenFromHome("Selma");
  Click("ButtonPlayNow");
  RunUntil([&] { return Seen("Button_Continue"); });
  Click("Button_Continue");
  AwaitShotSetup();
  std::string rows;
  for (const auto& session : Game().playerGameSessions) {
    const bool isOwn = session == GameLogic::LocalMultiplayerSession();
    // Builds one result row for each player in the game. The local player is actor 2 with a score
    // of 0, and the other is actor 3 with NE in place of a number. Actor 2 must match the Winner
    // attribute in the event below.
    rows += std::string("<e ActorNum=\"") + (isOwn ? "2" : "3") + "\" UserId=\"" + session->player->userId +
            "\" Score=\"" + (isOwn ? "0" : "NE") + "\"/>";
  }
  Push(R"(<e Code="106" ResultReason="2" Winner="2" WinnerUsername="Selma"><Result>)" + rows + "</Result></e>");
  AwaitText("doesn’t count for the shootout");
  Look("winner-of-open-hole");
  ExpectNoTextIsCut();
}

TEST_F(Shootouts, TimingOutOnAHoleEndsThePlayersRound) {
  OpenFromHome("Selma");
  Click("ButtonPlayNow");
  RunUntil([&] { return Seen("Button_Continue"); });
  Click("Button_Continue");
  AwaitShotSetup();
  Game().shotTimeout = 5;
  GameLogic::StartShotTimer();
  // The warning must come before the disqualification, so the two waits are in this order.
  AwaitText("THE NEXT TIMEOUT ENDS YOUR SHOOTOUT ROUND");
  Look("last-warning");
  RunUntil([&] { return GameLogic::LocalMultiplayerSession()->isDQ; });
  AwaitText("This shootout round is over for you.");
  AwaitText("Holes to go: 0");
  Look("lost-by-clock");
  ExpectNoTextIsCut();
  GoOnUntil([&] { return Find<ShootoutsLandingPanel>(); });
  Pass(2);
  Look("landing-lost-by-clock");
  EXPECT_FALSE(Seen("ButtonPlayNow"));
  Click("ButtonBack");
  AwaitText("You can join in again the next day.");
}

// In a theme, pure white means that no colour is set.
TEST_F(Shootouts, KeepDefaultColoursThatAThemeDoesNotSet) {
  constexpr Color red{1, 0, 0, 1};
  // The light rows get white and the dark rows red. The light ones must therefore keep their
  // default, which is neither white nor red. The theme is loaded before the panel opens.
  ShootoutsThemeManager::LoadFromFile(world.Root(), "Harbour",
                                      {{"LeaderboardEntry_Light", colors::White}, {"LeaderboardEntry_Dark", red}});
  OpenFromHome("Selma");
  RunUntil([&] { return Seen("Stripe"); });
  Look("theme-without-colours");
  std::set<bool> isRed;
  for (const auto* row : world.Root()->FindAllInChildren<RankingRow>()) {
    auto* stripe = row->gameObject->FindByName("Stripe");
    if (!stripe) continue;
    const auto color = stripe->Find<Widget>()->Color();
    EXPECT_NE(color, colors::White);
    isRed.insert(color == red);
  }
  // The set holds at most true and false. A size of 2 proves that at least one stripe is red and
  // at least one is not, so a list without rows can't pass.
  EXPECT_EQ(isRed.size(), 2U);
  // Takes the test theme away again, so that it doesn't colour what is shown later.
  ShootoutsThemeManager::Unload(world.Root());
}

TEST_F(Shootouts, TellHowEachRoundWent) {
  StartClient("Soren", "shootout3");
  GoHome();
  AwaitText("Round 1 played");
  Look("notice-at-home");
  Click("ButtonClose");
  Click("ShootoutCard");
  Click("ButtonRound2");
  AwaitText("Round 2 starts in");
  // The pause lets the client take in the end of play before the counting phase ends as well.
  const auto endRound = [this] { EndPhase(), Pass(1), EndPhase(); };
  endRound(), endRound();  // others may try again twice
  AwaitText("The next round is open.");
  Click("ButtonPlayNow");
  PlayHoles("Soren");
  endRound();
  AwaitText("Round 2 played");
  Look("notice-through");
  Click("ButtonClose");
  PlayHoles("Soren");
  // The last round is ended in two separate steps, because the test looks at the counting in
  // between, when ButtonPlayNow has to disappear.
  EndPhase();
  RunUntil([&] { return !Seen("ButtonPlayNow"); });  // The scores are counted.
  EndPhase();
  AwaitText("You came 1st");
  Look("notice-final");
  Click("ButtonViewResults");
  Click("TabScorecard");
  Look("final-card");
}

// The notice may stay open until after the time that it names.
TEST_F(Shootouts, NoticeHidesAStartTimeThatHasPassed) {
  StartClient("Soren", "shootout3");
  GoHome();
  AwaitText("Round 2 starts in");
  // Lets a week pass with the notice still open, so it has to change its own text.
  world.Step(7 * 24 * 3600);
  Look("notice-begun");
  EXPECT_FALSE(Reads("Round 2 starts in") || Reads("starts soon"));
}
TEST_F(Shootouts, OpenNoticeUpdatesWhenTheRoundEnds) {
  StartClient("Silas", "shootout3");
  GoHome();
  AwaitText("Round 1 ends in");
  world.Step(7 * 24 * 3600);
  Look("notice-ended");
  EXPECT_FALSE(Reads("Round 1 ends in") || Reads("once more") || Reads("Try again"));
  // Hiding the old texts isn't enough here: the notice must also say that the round is over and
  // offer a way on.
  EXPECT_TRUE(Reads("The round is over") && Reads("Continue"));
}

TEST_F(Shootouts, ShowTheFeeAndPrizesOfEachLevel) {
  StartClient("Silas", "shootout3");
  GoHome();
  Click("ButtonTryAgain");
  RunUntil([&] { return Seen("ButtonJoin"); });
  const std::string fee = TextOf("enterAmount");
  Tap(Buttons(ShootoutsButton::ArchetypeType::LevelTab).at(1));
  // The amount can be off the screen while the page changes, so its presence is checked before its
  // text is read.
  RunUntil([&] { return Seen("enterAmount") && TextOf("enterAmount") != fee; });
  Look("other-level");
  AskAboutPrizes("level-prize");
  Click("ButtonJoin");
  Click("TabPrizes");
  Pass(1);
  // The prizes are asked about twice, on the level page before joining and on the prizes tab
  // afterwards, since both have the same kinds of buttons.
  AskAboutPrizes("prize");
}

TEST_F(Shootouts, AreReachedFromThePlayMenuAndTheCoinRooms) {
  StartClient("Selma", "shootout3");
  GoHome();
  Click("ButtonPlayMenu");
  RunUntil([&] { return Find<ShootoutsMainMenuEntry>() && Reads("Play on"); });
  Look("in-play-menu");
  EXPECT_EQ(Find<TopMenuPlayPanel>()->GetTopMenuPlayEntry(TopMenuPlayEntryMode::Shootout)->index, 0);
  Tap(Find<ShootoutsMainMenuEntry>()->gameObject);
  RunUntil([&] { return Seen("ButtonPlayNow"); });
  Click("ButtonBack");
  Click("ButtonPlay");
  const auto* tile = Await<ShootoutsRoomSelectEntryPanel>();
  ASSERT_TRUE(tile);
  Look("in-coin-rooms");
  Tap(tile->button->gameObject);
  RunUntil([&] { return Seen("ButtonPlayNow"); });
}

TEST_F(Shootouts, TileIsHiddenWhenJoiningIsNoLongerPossible) {
  StartClient("Robin", "green18");
  GoHome();
  for (int phase = 0; phase < 4; ++phase) EndPhase();
  Click("ButtonPlay");
  // The tile's absence means something only once the coin rooms are open, so this wait must come
  // first.
  Await<RoomSelectPanel>();
  EXPECT_FALSE(Find<ShootoutsRoomSelectEntryPanel>());
  Look("closed-coin-rooms");
  Click("ButtonBack");
  RunUntil([&] { return Seen("ShootoutCard"); });
  Look("closed-at-home");
}

// Players are let in before the first round, which begins while they wait.
TEST_F(Shootouts, LetEarlyPlayersWait) {
  StartClient("Selma", "shootout3");
  GoHome();
  GetShootoutResponse early;
  early.utcReference = early.shootout.utcReference = DateTime::UtcNow();
  early.shootout.status = ShootoutData::ShootoutStatus::Open;
  // The first phase begins 3 seconds from now and ends 3,600 seconds after that. The half second
  // before the photograph leaves the room waiting, and the last wait sees it finish by itself.
  const DateTime begin = early.utcReference + TimeSpan::FromSeconds(3), end = begin + TimeSpan::FromSeconds(3600);
  early.shootout.phases = {{begin, end, 1, 1}};
  early.shootout.utcEnd = end;
  ShootoutsModel model;
  model.activeShootoutId = SessionLogic::ActiveShootoutId();
  model.SetActiveShootoutData(early);
  model.SetRiskPools({});
  const auto room = ShootoutsBaseCommand::CreateShootoutsRootCommand<ShootoutsLandingWaitRoomCommand>(
      nullptr, std::make_shared<ShootoutsModel>(model));
  room->Run();
  ASSERT_TRUE(room->IsRunning());
  Pass(0.5);
  Photograph("shootout-wait-room");
  RunUntil([&] { return !room->IsRunning(); });
  EXPECT_TRUE(room->result.IsSuccess());
}

TEST_F(Shootouts, EliminatedPlayersCanTryAgain) {
  StartClient("Silas", "shootout3");
  GoHome();
  Click("ButtonTryAgain");
  Click("ButtonJoin");
  RunUntil([&] { return Seen("ButtonPlayNow"); });
  const int asked = CallsOf("GetShootout");
  // Fails only one call, so the update after it can succeed. It is set, and the calls counted,
  // before the phase ends, because the end of the phase triggers the request.
  server.Fault("kind=errorCode&operation=GetShootout&value=1&times=1");
  EndPhase();
  RunUntil([&] { return CallsOf("GetShootout") > asked; });
  EXPECT_TRUE(Seen("ButtonPlayNow")) << "a failed update in the background should not show an error";
  AwaitText("Adding up the scores");
  EndPhase();
  AwaitText("Out this time");
  // Silas joined again but no result was posted for him, so he is out with 0 of 3 holes.
  EXPECT_TRUE(Reads("You played 0 of 3 holes."));
  Look("notice-out");
  Click("ButtonTryAgain");
  RunUntil([&] { return Seen("ButtonJoin"); });
}

TEST_F(Shootouts, LoadingCanBeRetriedAfterAnError) {
  StartClient("Selma", "shootout3");
  GoHome();
  // Waits until the card has its data. Otherwise the count of GetShootout calls below could
  // include a load that was still going on.
  RunUntil([&] { return Seen("ShootoutCard") && Reads("Round 1"); });
  // Two failures cover the first attempt and the retry with Button2_1. After the second one the
  // player leaves with Button2_2 and must arrive at the home screen.
  server.Fault("kind=errorCode&operation=GetShootoutPrizes&value=1&times=2");
  Click("ShootoutCard");
  CloseDialog();
  EXPECT_EQ(CallsOf("GetShootout"), 1) << "the shootout that the home card has loaded should be reused";
  Pass(1);
  Look("failure");
  Click("Button2_1");
  CloseDialog();
  Pass(1);
  Look("failure2");
  Click("Button2_2");
  Await<TopHomeMenuPanel>();
}
