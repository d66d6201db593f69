/*
 * Plays live matches against bots on the local server, where the tests set the bots' mood, disturb
 * chosen requests and then watch how a turn, a hole or the game ends. StartOnLark brings a match
 * to the first shot, Choose picks an entry of the game menu, and Verdict reads the result, which
 * has to have arrived by then. Several tests with lost replies share one course: a request gets no
 * answer, the shot clock runs out, the fault is cleared, and the player's choice must still count.
 */
#include "core/text/SteadyTime.h"
#include "engine/web/WebTransfer.h"
#include "menu/TopHomeMenuPanel.h"
#include "multiplayer/end/MPEndGameResult.h"
#include "multiplayer/end/TiebreakerTransitionCommand.h"
#include "multiplayer/game/LiveMatchTest.h"
#include "multiplayer/game/PlayRemoteShotCommand.h"
#include "multiplayer/turn/ConcedePanels.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/ClientSession.h"
#include "options/TopOptionsPanel.h"
#include "play/hud/HUDCommand.h"
#include "play/hud/scorecard/ScoreCardCommand.h"
#include "play/shot/ball/BallController.h"
#include "play/shot/offers/GimmePanel.h"
#include "play/world/objects/RenderObjectController.h"
#include "play/world/objects/RenderObjectPlayers.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameEventHandlers.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/Player.h"

// Everything that players can do besides hitting the ball, and what happens if they do nothing.

namespace {
struct LiveTurns : LiveMatchTest {
  // The mood is set before the match begins, so the bot has it from its first turn. A round of
  // hole_3 is that single hole and starts there; the other choices start at hole 1.
  void StartOnLark(GameType type, const std::string& holes, const std::string& mood, const std::string& coins = {}) {
    Tell("bots?mood=" + mood);
    const auto setup = New<GameSetupRequest>();
    setup->courseId = "LARK";
    setup->holes = holes;
    setup->hole = holes == "hole_3" ? 3 : 1;
    setup->gameType = type;
    setup->coinsEntryFee = coins;
    StartAgainst({"Marlow"}, setup);
    AwaitShotSetup();
  }
  void Tell(const std::string& what) const { server.Post(server.Http() + "/control/" + what, ""); }
  // Looks for a label with exactly this text anywhere in the world. It hides the inherited method
  // of the same name, which the tests reach as RoundTest::AwaitText.
  void AwaitText(const std::string& text) {
    RunUntil([&] {
      return std::ranges::any_of(world.Root()->FindAllInChildren<Label>(),
                                 [&](const Label* label) { return label->Text() == text; });
    });
  }
  // The card between the holes closes by itself.
  void AwaitNextHole() {
    // Indices start at 0, so 1 is the second hole. The index alone is not enough, as the card may
    // still cover the course.
    RunUntil([&] { return Game().currentHoleIndex == 1 && !Find<ScoreCardCommand>() && Find<HUDCommand>(); });
  }
  void Choose(const char* entry) {
    Click("ButtonMenu");
    Click(entry);
  }
  // To be called while a request is running that gets no answer. The notice must appear without an
  // error dialog; then the deadline is moved to now, and only after that is the fault cleared, so
  // the choice goes through after its time.
  void LetClockRunOutUnanswered(const char* picture) {
    RoundTest::AwaitText("No answer from the server");
    EXPECT_FALSE(Find<ErrorDialogCommand>());
    Game().activeShotTimeoutExpirationUtc = SteadyNow();
    Pass(1);
    Photograph(picture);
    Tell("clear");
    Tell("bots?mood=loses");
  }
  static const MPEndGameResult::GameEndResultResult& Verdict() {
    return ClientSession::Instance().multiplayerGameResults->gameEndResult;
  }
};
}  // namespace

TEST_F(LiveTurns, ABallStaysOnTheHoleOnWhichItWasPlayed) {
  const auto isCaseysBallSeen = [&] {
    return RenderObjectController::Instance()->players->FindBallController(caseyId)->sphere->IsActive();
  };
  StartMatch(GameType::MatchPlay, "front_9");
  CaseyLoads();
  PlayTurn("feet=20");
  CaseyLoads();
  // This Ref becomes empty when the command is gone. The test waits for that below, so the next
  // Await finds a second remote shot and not this one.
  const Ref<PlayRemoteShotCommand> remote(Await<PlayRemoteShotCommand>());
  CaseyHits("feet=30");
  RunUntil([&] { return remote->IsResolving(); });
  CaseyLoads();
  RunUntil([&] { return !remote; });
  Await<PlayRemoteShotCommand>();
  // Casey gives up the first hole while Casey's ball still lies on it, the case in which it could
  // be left visible on the next tee.
  CaseyCalls("ConcedeHole", R"("HoleNumber":"1","ConcedeReceiverUserId":")" + ClientSession::Instance().userId + '"');
  AwaitNextHole();
  CaseyLoads();
  AwaitShotSetup();
  Photograph("mp-second-tee");
  EXPECT_FALSE(isCaseysBallSeen());
}

TEST_F(LiveTurns, AGameIsDroppedWhenBothAgree) {
  StartOnLark(GameType::MatchPlay, "front_9", "refusesToDrop");
  Choose("suggestDropButton");
  Photograph("mp-suggest-drop");
  Click("ButtonAccept");
  AwaitText("Somebody wants to play on.");
  Click("ButtonAccept");
  AwaitShotSetup();

  Choose("concedeHoleButton");
  Click("ButtonConfirm");
  AwaitNextHole();
  // The bot's mood changes between the two suggestions: the first is refused, the second accepted,
  // and the game ends with two results but no winner.
  Tell("bots?mood=usual");
  Choose("suggestDropButton");
  Click("ButtonAccept");
  GoOnToHome();
  EXPECT_TRUE(Verdict().winnerUsername.empty());
  EXPECT_EQ(Verdict().results.size(), 2u);
}

// The server accepts nothing in a turn before all players have loaded it.
TEST_F(LiveTurns, AHoleCanBeConcededOnceTheShotHasBegun) {
  StartMatch(GameType::MatchPlay, "front_9");
  Click("ButtonMenu");
  Pass(1);
  EXPECT_FALSE(Seen("concedeHoleButton"));
  Click("ButtonClose");
  CaseyLoads();
  AwaitShotSetup();
  Choose("concedeHoleButton");
  Click("ButtonConfirm");
  AwaitNextHole();
}

TEST_F(LiveTurns, PickingUpTheBallLosesTheHole) {
  // The bot is set to lose, so Marlow can only win because the ball is picked up.
  StartOnLark(GameType::Skins, "hole_3", "loses");
  PlayTurn("feet=150");
  PlayTurn("feet=100");
  AwaitShotSetup();
  Choose("pickUpBallButton");
  Photograph("mp-pick-up");
  Click("ButtonConfirm");
  GoOnToHome();
  EXPECT_EQ(Verdict().winnerUsername, "Marlow");
}

// The menu closes when the time for the shot is over, but first waits for the reply to a running request.
TEST_F(LiveTurns, ABallIsPickedUpAlsoAsTheClockRunsOut) {
  StartOnLark(GameType::Skins, "hole_3", "loses");
  PlayTurn("feet=150");
  PlayTurn("feet=100");
  AwaitShotSetup();
  Choose("pickUpBallButton");
  server.Fault("operation=PickUpBall&kind=hold");
  Click("ButtonConfirm");
  // Thirty frames of 0.1 seconds let three seconds pass with the reply held back. The deadline
  // moves only after the server has logged the request, since an earlier one could close the menu
  // with nothing sent.
  for (int frame = 0; frame < 30; ++frame) {
    if (CallsOf("PickUpBall") == 1) Game().activeShotTimeoutExpirationUtc = SteadyNow();
    WebTransfer::Work(0.02);
    world.Step(0.1);
  }
  server.Post(server.Http() + "/control/release", "");
  const double answered = Clock::RealTime();
  RunUntil([&] { return !GameLogic::IsLocalPlayerActive(); });
  EXPECT_LT(Clock::RealTime() - answered, 20) << "the game should continue without removing the player first";
  GoOnToHome();
  EXPECT_EQ(Verdict().winnerUsername, "Marlow");
}

// An unanswered request is sent again, and the menu stays open between two attempts.
TEST_F(LiveTurns, PickUpCountsWhenItsReplyIsLost) {
  StartOnLark(GameType::Skins, "hole_3", "loses");
  PlayTurn("feet=150");
  PlayTurn("feet=100");
  AwaitShotSetup();
  // HTTP status 507 stands for insufficient storage. The button is clicked only once, so it is a
  // repeated attempt that meets the second fault, the dropped reply.
  server.Fault("operation=PickUpBall&kind=status&value=507&times=0");
  Choose("pickUpBallButton");
  Click("ButtonConfirm");
  RoundTest::AwaitText("There is no room left");
  Photograph("mp-pick-up-full-disk");
  server.Fault("operation=PickUpBall&kind=drop&times=0");
  LetClockRunOutUnanswered("mp-pick-up-unanswered");
  const double answered = Clock::RealTime();
  RunUntil([&] { return !GameLogic::IsLocalPlayerActive(); });
  EXPECT_LT(Clock::RealTime() - answered, 20) << "the game should continue without removing the player first";
  GoOnToHome();
  EXPECT_EQ(Verdict().winnerUsername, "Marlow");
}

// The shot clock keeps running while a gimme is offered.
TEST_F(LiveTurns, GimmeCountsWhenItsReplyIsLost) {
  StartOnLark(GameType::StrokePlay, "hole_3", "loses", "100");
  PlayTurn("feet=1.5");
  Await<GimmePanel>();
  server.Fault("operation=TakeGimme&kind=drop&times=0");
  Click("ButtonGimme");
  LetClockRunOutUnanswered("mp-gimme-unanswered");
  const double answered = Clock::RealTime();
  GoOnToHome();
  // The limit is wider than in the tests above because the time runs until the home menu, not just
  // to the end of the turn.
  EXPECT_LT(Clock::RealTime() - answered, 60) << "the game should continue without removing the player first";
  EXPECT_EQ(GameLogic::LocalMultiplayerSession()->totalScore, 2);
  EXPECT_FALSE(GameLogic::LocalMultiplayerSession()->isForfeited);
}

TEST_F(LiveTurns, ConcededHoleCountsWhenItsReplyIsLost) {
  StartOnLark(GameType::MatchPlay, "front_9", "loses");
  server.Fault("operation=ConcedeHole&kind=drop&times=0");
  Choose("concedeHoleButton");
  Click("ButtonConfirm");
  LetClockRunOutUnanswered("mp-concede-unanswered");
  AwaitNextHole();
  EXPECT_TRUE(GameLogic::LocalMultiplayerSession()->holeSessions.front().isConceded);
}

TEST_F(LiveTurns, APuttCanBeConceded) {
  StartOnLark(GameType::MatchPlay, "front_9", "loses");
  PlayTurn("feet=100");
  AwaitShotSetup();
  // The bot stalls from here on, so its putt is still open when Robin has holed out in two. The
  // conceded putt gives it a 2 as well, and the hole is tied.
  Tell("bots?mood=stalls");
  PlayTurn("end=cup");
  Await<ConcedePanel>();
  Pass(1);
  Photograph("mp-concede-putt");
  // The line is cut before the click, so that the concession itself finds no server at first.
  server.Fault("kind=offline");
  Click("ButtonYes");
  RoundTest::AwaitText("No answer from the server");
  EXPECT_FALSE(Find<ErrorDialogCommand>());
  server.Fault("kind=offline&value=0");
  AwaitNextHole();
  EXPECT_EQ(GameLogic::FindRemoteSession()->holeSessions.front().score, 2);
  EXPECT_EQ(GameLogic::FindRemoteSession()->totalScore, 0) << "nobody has won the hole";
}

TEST_F(LiveTurns, OneMoreShotDecidesATieForCoins) {
  StartOnLark(GameType::StrokePlay, "hole_3", "ties", "100");
  PlayTurn("end=cup");
  CloseCard();
  Await<TiebreakerTransitionCommand>();
  Pass(1);
  Photograph("mp-tie-break");
  AwaitShotSetup();
  Photograph("mp-tie-break-hole");
  // The distance of 12 feet comes back in the label as the tiebreak, while the score keeps the
  // single stroke of the regular hole.
  PlayToEnd("feet=12");
  Pass(1);
  Photograph("mp-winner-tie-break");
  EXPECT_EQ(Verdict().winnerUsername, "Robin");
  EXPECT_EQ(TextOf("gameScores"), "1") << "the deciding shot counts no stroke";
  EXPECT_EQ(TextOf("tieBreakerLabel"), "(12.00 tiebreak)");
}

TEST_F(LiveTurns, PlayerIsDisqualifiedAfterThreeShotTimeouts) {
  StartOnLark(GameType::StrokePlay, "hole_3", "usual");
  Choose("optionsButton");
  const Ref<TopOptionsPanel> options(Await<TopOptionsPanel>());
  const double opened = Clock::RealTime();
  Pass(1);
  Photograph("mp-options-clock");
  RunUntil([&] { return !options; });
  EXPECT_NEAR(Clock::RealTime() - opened, 20, 4) << "the options should close after about 20 seconds";
  AwaitShotSetup();

  // Two warnings, and the player is out.
  Game().shotTimeout = 5;
  GameLogic::StartShotTimer();
  RunUntil([&] { return GameLogic::LocalMultiplayerSession()->isDQ; });
  EXPECT_EQ(CallsOf("HitBallClientTimeout"), 3);
  GoOnToHome();
  EXPECT_EQ(Verdict().winnerUsername, "Marlow");
}

TEST_F(LiveTurns, PlayerFarBehindCanWithdraw) {
  StartMatch(GameType::StrokePlay, "hole_1");
  CaseyLoads();
  AwaitShotSetup();
  GameLogic::LocalMultiplayerSession()->totalScore = 9;
  Push(
      "<e Code=\"108\" Channel=\"5\" ActorNr=\"2\" NextUserActorNum=\"2\" PenaltyShot=\"0\" RemainingTries=\"2\" "
      "TotalScore=\"9\" UserId=\"" +
      ClientSession::Instance().userId + "\"/>");
  RunUntil([&] { return Seen("ButtonConfirm"); });
  Photograph("mp-withdraw");
  Click("ButtonConfirm");
  Await<TopHomeMenuPanel>();
}

TEST_F(LiveTurns, TeamsCanConcedeAPuttAndAHole) {
  StartAlternateShot("front_9");
  // All four distances are ordered before the single swing, as the other players' shots follow
  // without further help from the test.
  for (const char* order : {"feet=100", "feet=150", "feet=20", "feet=10"}) server.OrderShot(order);
  Swing();
  RunUntil([&] { return Game().ActivePlayer()->username == "Pia"; });
  Tell("bots?mood=stalls&player=Okoro");
  Await<ConcedePanel>();
  Click("ButtonYes");
  AwaitShotSetup();
  EXPECT_EQ(Game().currentHoleIndex, 0) << "the others have holed out, and Robin putts on";
  Choose("concedeHoleButton");
  Click("ButtonConfirm");
  AwaitNextHole();
}

TEST_F(LiveTurns, TeamLosesWhenAPartnerLeaves) {
  for (const char* leaver : {"Pia", "Marlow"}) {
    StartAlternateShot("front_9");
    Tell(std::string("bots?mood=leaves&player=") + leaver);
    PlayTurn("feet=60");
    GoOnToHome();
    EXPECT_EQ(Verdict().winnerActorNum, leaver == std::string("Pia") ? 2 : 1);
    // Without this, Pia could still be set to leave in the second match.
    Tell("bots?mood=usual");
  }
}
