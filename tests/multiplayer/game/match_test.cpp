#include "core/text/SteadyTime.h"
#include "engine/input/Input.h"
#include "engine/input/PressKey.h"
#include "localserver/Stroke.h"
#include "menu/ShowPopupMessagesCommand.h"
#include "menu/TopHomeMenuPanel.h"
#include "multiplayer/end/GameModeWinnerPanel.h"
#include "multiplayer/end/MPEndGameResult.h"
#include "multiplayer/end/MPWinnerCommand.h"
#include "multiplayer/end/MPWinnerPanel.h"
#include "multiplayer/game/LiveMatchTest.h"
#include "multiplayer/game/MPTurnIndicatorPanel.h"
#include "multiplayer/game/PlayRemoteShotCommand.h"
#include "multiplayer/scorecard/ScorecardPanel.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/records/HitBallData.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "play/aim/meter/SwingMeterDisplay.h"
#include "play/aim/meter/SwingMeterPanel.h"
#include "play/hud/HUDCommand.h"
#include "play/hud/menu/InGameMenuPanel.h"
#include "play/hud/scorecard/ScoreCardCommand.h"
#include "play/shot/PlayLocalShotCommand.h"
#include "play/shot/ShotParameters.h"
#include "play/world/HoleSession.h"
#include "social/chat/MPChatPanel.h"
#include "social/invitations/Invitation.h"
#include "social/invitations/InvitationManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"

static void BeInvited() {
  const auto invitation = ClientSession::Instance().invitations.emplace_back(std::make_shared<Invitation>());
  invitation->username = invitation->actorSessionId = "Juno";
  invitation->playerData.emplace();  // the inviting player is known
  invitation->timeStamp = SteadyNow();
  InvitationManager::onInviteEvents->Raise(invitation);
}

TEST_F(LiveMatchTest, PlayersTakeTurns) {
  StartMatch();
  Await<MPTurnIndicatorPanel>();
  Pass(1);
  Photograph("mp-turn");
  CaseyLoads();
  AwaitShotSetup();
  PlayTurn("feet=2");

  CaseyLoads();
  const Ref<PlayRemoteShotCommand> remote(Await<PlayRemoteShotCommand>());
  CaseyAims("JEX_08_01_7I");
  RunUntil([&] { return Shot().clubId == "JEX_08_01_7I"; });
  Photograph("mp-opponent-aims");
  CaseyHits("end=cup");
  RunUntil([&] { return remote->IsResolving(); });
  Pass(3);
  Photograph("mp-opponent-flight");
  RunUntil([&] { return !remote; });
}

TEST_F(LiveMatchTest, ChatTextIsKeptWhenTheTurnChanges) {
  StartMatch();
  CaseyLoads();
  PlayTurn("feet=20");
  CaseyLoads();
  const Ref<PlayRemoteShotCommand> remote(Await<PlayRemoteShotCommand>());
  CaseyHits("feet=2");
  RunUntil([&] { return remote->IsResolving(); });
  Click("ButtonChat");
  RunUntil([&] { return !remote; });
  std::string text;
  RunUntil([&] {
    if (Find<PlayLocalShotCommand>()) return true;
    CaseyLoads();
    const std::string letter(1, char('a' + text.size() % 26));
    Input::InjectText(letter);
    text += letter;
    return false;
  });
  EXPECT_EQ(Find<MPChatPanel>()->chatInput->Value(), text);
}

// Pia, a bot, is ready at once.
TEST_F(LiveMatchTest, WaitingMessageNamesThePlayerWhoIsNotReady) {
  StartMatch(GameType::StrokePlay, "hole_1", {"Pia"});
  AwaitText("Waiting for Casey…");
  EXPECT_FALSE(Reads("Waiting for Pia"));
  Photograph("mp-waiting-for-casey");
  CaseyLoads();
  AwaitShotSetup();
}

// Play goes on when all players have seen the flight, which an open menu suspends.
TEST_F(LiveMatchTest, OpenMenusDoNotDelayTheNextShot) {
  StartMatch();
  CaseyLoads();
  PlayTurn("feet=20");
  BeInvited();
  for (const std::string opened : {"ButtonMenu", "InvitesButton", "friendsButton"}) {
    SCOPED_TRACE(opened);
    CaseyLoads();
    const Ref<PlayRemoteShotCommand> remote(Await<PlayRemoteShotCommand>());
    CaseyHits("feet=30");
    RunUntil([&] { return remote->IsResolving(); });
    if (opened == "friendsButton") {
      server.Fault("operation=GetBuddyList&kind=errorCode&value=1");
      Click("ButtonMenu");
    }
    Click(opened);
    if (opened == "friendsButton") Await<ErrorDialogCommand>();  // the error message stays open, too
    CaseyLoads();
    RunUntil([&] { return !remote; });
  }
  CaseyLoads();
  Await<PlayRemoteShotCommand>();
}

TEST_F(LiveMatchTest, MenusCloseBeforeTheShotClockRunsOut) {
  StartMatch();
  CaseyLoads();
  AwaitShotSetup();
  BeInvited();
  const auto secondsLeft = [] { return (*Game().activeShotTimeoutExpirationUtc - SteadyNow()).TotalSeconds(); };
  for (const char* page : {"scorecardButton", "holeInfoButton", "optionsButton", "profileButton", "friendsButton",
                           "invitationsButton", "optionsButton"}) {
    SCOPED_TRACE(page);
    Game().activeShotTimeoutExpirationUtc = SteadyNow() + TimeSpan::FromSeconds(14);
    Click("ButtonMenu");
    Pass(0.4);
    Click(page);
    RunUntil([] { return !HUDCommand::HasScreen(); });
    RunUntil([] { return HUDCommand::HasScreen(); });
    EXPECT_GT(secondsLeft(), 3);
    EXPECT_LT(secondsLeft(), 6);
  }
  for (const char* opened : {"optionsButton", "NotebookButton"}) {
    SCOPED_TRACE(opened);
    Game().activeShotTimeoutExpirationUtc = SteadyNow() + TimeSpan::FromSeconds(7);
    if (opened == std::string("optionsButton")) Click("ButtonMenu");
    Pass(0.4);
    Click(opened);
    AwaitText("Take your shot");
    Pass(0.5);
    Photograph("mp-no-time-for-page");
    RunUntil([] { return HUDCommand::HasScreen(); });
  }

  // Until the next shot no clock runs.
  const Ref<PlayLocalShotCommand> shot(Find<PlayLocalShotCommand>());
  Game().activeShotTimeoutExpirationUtc = SteadyNow() - TimeSpan::FromSeconds(1);
  RunUntil([&] { return !shot; });
  Click("ButtonMenu");
  Pass(0.4);
  Click("optionsButton");
  RunUntil([] { return !HUDCommand::HasScreen(); });
  Pass(1);
  EXPECT_FALSE(HUDCommand::HasScreen());
  Game().activeShotTimeoutExpirationUtc = SteadyNow() + TimeSpan::FromSeconds(7);
  RunUntil([] { return HUDCommand::HasScreen(); });
  EXPECT_GT(secondsLeft(), 3);
}

TEST_F(LiveMatchTest, TheTurnBeginsAsSoonAsALostConnectionIsBack) {
  StartMatch();
  Await<MPTurnIndicatorPanel>();
  server.Fault("kind=offline");
  AwaitText("No answer from the server");
  EXPECT_FALSE(Find<ErrorDialogCommand>());
  server.Fault("kind=offline&value=0");
  CaseyLoads();
  AwaitShotSetup();
}

// The stroke counts once, whether the server has received it or not, and the game goes on for both players.
TEST_F(LiveMatchTest, AnUnansweredStrokeIsSentAgainAndCountsOnce) {
  StartMatch(GameType::StrokePlay, "front_9");
  CaseyLoads();
  const std::tuple<const char*, const char*, const char*, const char*> cases[] = {
      {"fault?kind=hold&operation=HitBallE", "release", "feet=200", "feet=150"},
      {"fault?kind=offline", "fault?kind=offline&value=0", "feet=100", "feet=80"},
      {"fault?kind=drop&operation=HitBallE&times=0", "clear", "feet=50", "feet=40"}};
  for (const auto& [mishap, end, order, ofCasey] : cases) {
    SCOPED_TRACE(mishap);
    AwaitShotSetup();
    const int strokes = Game().ActivePlayerHoleSession().score;
    server.Post(server.Http() + "/control/" + mishap, "");
    server.OrderShot(order);
    Swing();
    if (std::string_view(end) == "release") AwaitEndOfPatience();
    AwaitText("No answer from the server");
    EXPECT_FALSE(Find<ErrorDialogCommand>());  // a dialog would stay open even after the connection is back
    Photograph("mp-stroke-unanswered");
    server.Post(server.Http() + "/control/" + end, "");
    const Ref<PlayLocalShotCommand> shot(Find<PlayLocalShotCommand>());
    RunUntil([&] { return !shot; });
    EXPECT_EQ(GameLogic::PlayerGameSessionForPlayer(ClientSession::Instance().userId).totalScore, strokes + 1);
    CaseyLoads();
    const Ref<PlayRemoteShotCommand> remote(Await<PlayRemoteShotCommand>());
    CaseyHits(ofCasey);
    CaseyLoads();
    RunUntil([&] { return !remote; });
    CaseyLoads();
  }
}

// The first request doesn't reach the server, which refuses the second one.
TEST_F(LiveMatchTest, TheErrorOfARefusedRetryStaysUntilClosed) {
  StartMatch(GameType::StrokePlay, "front_9");
  CaseyLoads();
  AwaitShotSetup();
  server.Fault("kind=offline");
  Swing();
  AwaitText("No answer from the server");
  server.Fault("operation=HitBallE&kind=errorCode&value=1");
  server.Fault("kind=offline&value=0");
  Await<ErrorDialogCommand>();
  Pass(0.5);
  Photograph("mp-stroke-refused");
  const Ref<PlayLocalShotCommand> shot(Find<PlayLocalShotCommand>());
  EXPECT_TRUE(shot) << "the shot should not restart before the player has closed the error";
  CloseDialog();
  RunUntil([&] { return !shot; });
}

// The server's own clock ends the turn.
TEST_F(LiveMatchTest, ARefusedTimeoutReportDoesNotStopTheMatch) {
  shotTimeout = 30;
  StartMatch(GameType::StrokePlay, "front_9");
  CaseyLoads();
  AwaitShotSetup();
  const Ref<PlayLocalShotCommand> shot(Find<PlayLocalShotCommand>());
  server.Fault("operation=HitBallClientTimeout&kind=errorCode&value=1");
  Game().activeShotTimeoutExpirationUtc = SteadyNow();
  RunUntil([&] { return CallsOf("HitBallClientTimeout") == 1; });
  Pass(2);
  EXPECT_TRUE(shot);
  EXPECT_FALSE(Find<ErrorDialogCommand>());
  server.LetTimePass(61);
  RunUntil([&] { return !shot; });
  CaseyLoads();
  AwaitShotSetup();
}

TEST_F(LiveMatchTest, PlayersCanLeaveWhileAStrokeIsUnanswered) {
  StartMatch(GameType::StrokePlay, "front_9");
  CaseyLoads();
  AwaitShotSetup();
  server.Fault("kind=offline");
  Swing();
  AwaitText("No answer from the server");
  Click("ButtonMenu");
  Click("mainMenuButton");
  server.Fault("kind=offline&value=0");
  Click("ButtonConfirm");
  GoOnToHome();
}

TEST_F(LiveMatchTest, AKeyPressDoesNotConfirmWithdrawing) {
  StartMatch();
  CaseyLoads();
  AwaitShotSetup();
  GameLogic::PlayerGameSessionForPlayer(caseyId).totalScore = -10;  // nobody could catch up
  Push(R"(<e Code="108" RemainingTries="1" PenaltyShot="1" UserId=")" + PlayerLogic::CurrentPlayer()->userId + "\"/>");
  AwaitText("You are far behind");
  Pass(0.5);
  PressKey(KeyCode::Return);
  Pass(0.5);
  EXPECT_TRUE(Seen("ButtonConfirm"));
  Photograph("mp-withdraw-question");
  Click("ButtonConfirm");
  GoOnToHome();
}

TEST_F(LiveMatchTest, TheQuestionToLeaveClosesWhenTheGameEnds) {
  StartMatch(GameType::StrokePlay, "front_9");
  CaseyLoads();
  AwaitShotSetup();
  Push(R"(<e Code="182" TargetId="1" TotalShots="3"/>)");  // a late event of a winners' circle
  Pass(1);
  Click("ButtonMenu");
  Click("mainMenuButton");
  RunUntil([&] { return Seen("ButtonConfirm"); });
  casey.Game(kGenericRouter, "Quit", R"("Data_String_Reason":"","Filter":"1")");
  RunUntil([&] { return ClientSession::Instance().gameEndResultObtained; });
  Pass(0.3);
  Photograph("mp-leave-when-over");
  EXPECT_FALSE(Seen("ButtonConfirm"));
  Await<MPWinnerCommand>();
  GoOnToHome();
}

TEST_F(LiveMatchTest, LeavingDuringTheLastShotStillShowsTheWinner) {
  StartMatch();
  CaseyLoads();
  PlayTurn("end=cup");
  CaseyLoads();
  const Ref<PlayRemoteShotCommand> remote(Await<PlayRemoteShotCommand>());
  CaseyHits("end=cup");
  RunUntil([&] { return remote->IsResolving() && ClientSession::Instance().gameEndResultObtained; });
  Click("ButtonMenu");
  Click("mainMenuButton");
  RunUntil([&] { return !remote; });
  EXPECT_FALSE(Seen("ButtonConfirm"));
  EXPECT_EQ(GameLogic::PlayerGameSessionForPlayer(caseyId).totalScore, 1) << "Casey's last stroke should be counted";
  Await<MPWinnerCommand>();
  Pass(1);
  Photograph("mp-left-in-last-flight");
  GoOnToHome();
}

// The player has closed the chat by a click beside it, and types on.
TEST_F(LiveMatchTest, TypingDoesNotCloseTheFinalScorecard) {
  StartMatch();
  CaseyLoads();
  PlayTurn("end=cup");
  CaseyLoads();
  Await<PlayRemoteShotCommand>();
  CaseyHits("end=cup");
  GoOnUntil([&] { return Find<ScorecardPanel>() && Seen("ButtonChat"); });
  Pass(0.5);
  Click("ButtonChat");
  Input::InjectText("Good game");
  PressKey(KeyCode::Return);
  AwaitText("Good game");
  Click("ButtonChat");
  Pass(0.5);
  for (const KeyCode key : {KeyCode::B, KeyCode::Y, KeyCode::E, KeyCode::Return}) PressKey(key);
  Pass(1);
  EXPECT_TRUE(Find<ScorecardPanel>());
  Photograph("mp-last-card");
}

// Casey finishes the hole while Robin's phone is put away.
TEST_F(LiveMatchTest, ScorecardIncludesStrokesMissedInTheBackground) {
  StartMatch(GameType::StrokePlay, "front_9");
  CaseyLoads();
  PlayTurn("end=cup");
  const auto call = [&](const std::string& operation, const std::string& parameters) {
    return casey.Game(operation == "GetEvents" ? kGenericRouter : kGameServer, operation, parameters);
  };
  const std::string loaded = "\"GameId\":\"" + Game().gameId + '"';
  Vector3 lie = GameLogic::PlayerGameSessionForPlayer(caseyId).shotParameters->startPos;
  for (const char* order : {"feet=30", "feet=2", "end=cup"}) {
    call("ShotLoadComplete", loaded);
    server.LetTimePass(11);
    call("GetEvents", "");
    server.OrderShot(order);
    const Point from{lie.x, lie.y, lie.z};
    const RawReply reply =
        call("HitBallE", Stroke{from, {from.x + 100, from.y + 100, from.z}}.Parameters(Game().gameId));
    ASSERT_EQ(AttributeOf(reply, "ERR"), "0") << order;
    lie = ParseXml<LocalHitBallData>(reply.body).endPosition;
  }
  call("ShotLoadComplete", loaded);
  RunUntil([&] { return Game().currentHoleIndex == 1; });
  const PlayerGameSession& session = GameLogic::PlayerGameSessionForPlayer(caseyId);
  EXPECT_EQ(session.holeSessions.front().score, 3);
  EXPECT_EQ(session.totalScore, 3);

  // The card closes soon, because the others have waited.
  Await<ScorecardPanel>();
  const double shown = Clock::RealTime();
  RunUntil([&] { return !Find<ScorecardPanel>(); });
  EXPECT_LT(Clock::RealTime() - shown, 7);
  AwaitShotSetup();
}

// Robin puts the phone away while the ball is flying.
TEST_F(LiveMatchTest, AbsentPlayersSeeOnlyThatTheyAreOut) {
  StartMatch(GameType::StrokePlay, "front_9");
  CaseyLoads();
  AwaitShotSetup();
  server.OrderShot("feet=100");
  Swing();
  const Ref<PlayLocalShotCommand> shot(Await<PlayLocalShotCommand>());
  RunUntil([&] { return shot->isResolving && GameLogic::Game().nextUserActorNum == caseyActor; });
  casey.Game(kGameServer, "ShotLoadComplete", "\"GameId\":\"" + Game().gameId + '"');
  server.LetTimePass(91);
  casey.Game(kGenericRouter, "GetEvents", "");
  PollGameServerEventsCommand::PollEventsImmediately();
  RunUntil([&] {
    EXPECT_FALSE(shot && Find<ShowPopupMessagesCommand>())
        << "a player who is out should not see messages about the next turn";
    return HasFailure() || !shot;
  });
  AwaitText("YOU WERE AWAY FOR TOO LONG. YOU ARE OUT OF THIS GAME.");
}

TEST_F(LiveMatchTest, AMessageNamesThePlayerWhoWasAwayTooLong) {
  StartMatch(GameType::StrokePlay, "front_9", {"Pia"});
  RunUntil([&] { return CallsOf("ShotLoadComplete") > 0; });
  server.LetTimePass(91);
  AwaitText("CASEY WAS AWAY FOR TOO LONG AND IS OUT OF THE GAME.");
  Pass(0.5);
  Photograph("mp-away-too-long");
  AwaitShotSetup();
}

// Casey has pressed "Cancel" just when the game began.
TEST_F(LiveMatchTest, AGameThatARivalCallsOffEndsWithoutAWinner) {
  StartMatch(GameType::StrokePlay, "front_9");
  RunUntil([&] { return CallsOf("ShotLoadComplete") > 0; });
  casey.Game(kGenericRouter, "Quit", R"("Data_String_Reason":"","Filter":"1")");
  AwaitText("CASEY HAS FORFEITED.");
  AwaitText("NOBODY WINS THIS TIME.");
  RunUntil([&] { return Find<TopHomeMenuPanel>() != nullptr; });
  EXPECT_FALSE(Find<ErrorDialogCommand>());
}

// An unanswered stroke isn't sent again when the turn or the game is over.
TEST_F(LiveMatchTest, AnUnansweredStrokeIsDroppedAfterTheTurnOrGame) {
  StartMatch(GameType::StrokePlay, "front_9");
  CaseyLoads();
  const auto swingInVain = [&] {
    AwaitShotSetup();
    server.Fault("kind=offline");
    Swing();
    AwaitText("No answer from the server");
    server.Fault("kind=offline&value=0");
  };
  swingInVain();
  server.LetTimePass(640);
  casey.Game(kGenericRouter, "GetEvents", "");
  Await<ShowPopupMessagesCommand>();
  Pass(0.5);
  Photograph("mp-stroke-too-late");
  CaseyLoads();
  swingInVain();  // It is still the player's turn.
  log->clear();
  casey.Game(kGenericRouter, "Quit", R"("Data_String_Reason":"","Filter":"1")");
  Await<MPWinnerCommand>();
  const std::string message = "Running command: ShowPopupMessagesCommand";
  EXPECT_NE(log->find(message), log->npos);
  EXPECT_EQ(log->find(message), log->rfind(message)) << "Casey's forfeit should be announced only once";
}

TEST_F(LiveMatchTest, TheServerMayEndATurn) {
  StartMatch(GameType::MatchPlay, "front_9");
  CaseyLoads();
  AwaitShotSetup();
  const auto turn = [this](const char* name, int next, const std::string& more = {}) {
    return "<e Code=\"" + std::string(name) + "\" Channel=\"5\" ActorNr=\"" + std::to_string(caseyActor) +
           "\" NextUserActorNum=\"" + std::to_string(next) + "\" " + more + "/>";
  };
  const int robinActor = 2;

  // A suggestion to end the game covers the shot, which goes on after a no.
  Push("<e Code=\"113\" UserId=\"" + caseyId + "\" DropId=\"d1\" ActorNr=\"" + std::to_string(caseyActor) + "\"/>");
  EXPECT_EQ(TextOf("Message"), "Casey suggests ending the game here, without a loser.");
  Photograph("mp-drop");
  server.NextReply("DropResponse", "<response ERR=\"0\"/>");
  Click("ButtonDecline");
  RunUntil([&] { return CallsOf("DropResponse") == 1; });
  AwaitShotSetup();

  // The shot clock runs out during a swing: the player is warned, and it is Casey's turn. The menu can still be opened.
  const Vector2 grip(Find<SwingMeterPanel>()->display->CenterRegionWorldSpace());
  Input::InjectTouch(0, Touch::Phase::Began, grip);
  world.Step();
  EXPECT_TRUE(Find<HUDCommand>()->IsInputLocked());
  Push(turn("108", caseyActor,
            "UserId=\"" + ClientSession::Instance().userId + "\" PenaltyShot=\"0\" RemainingTries=\"2\""));
  CaseyLoads();
  const Ref<PlayRemoteShotCommand> remote(Await<PlayRemoteShotCommand>());
  Input::InjectTouch(0, Touch::Phase::Ended, grip);
  Click("ButtonMenu");
  EXPECT_TRUE(Await<InGameMenuPanel>());
  PressBack();

  // A repeated start of the shot changes nothing. A conceded putt ends Casey's shot.
  Push("<e Code=\"104\"/>");
  Push(turn("122", robinActor, "IsPlayerHoleComplete=\"true\""));
  RunUntil([&] { return !remote; });
  CaseyLoads();
  AwaitShotSetup();

  Push(
      "<e Code=\"106\" ResultReason=\"2\" Winner=\"2\" WinnerUsername=\"Robin\" Purse=\"90\"><Result>"
      "<e ActorNum=\"2\" UserId=\"" +
      ClientSession::Instance().userId + "\" Score=\"1\"/><e ActorNum=\"3\" UserId=\"" + caseyId +
      "\" Score=\"NE\"/></Result></e>");
  Await<MPWinnerCommand>();
  Pass(1);
  Photograph("mp-winner");
  EXPECT_EQ(TextOf("winnerLabel"), "Winner");
}

// Events must also be handled while the card between two holes is open.
TEST_F(LiveMatchTest, EventsAreHandledWhileTheScorecardIsOpen) {
  StartMatch(GameType::MatchPlay, "front_9");
  CaseyLoads();
  AwaitShotSetup();
  Click("ButtonMenu");
  Click("concedeHoleButton");
  Click("ButtonConfirm");
  Await<ScoreCardCommand>();
  CaseyCalls("DropRequest");
  Push(
      R"(<e Code="121" Channel="0" ActorNr="1" NextUserActorNum="2" IsPlayerHoleComplete="true" IsHoleComplete="true" ConcederUserId=")" +
      caseyId + "\"/>");
  RunUntil([&] { return Game().currentHoleIndex == 2; });
  Click("ButtonDecline");
  RunUntil([&] { return CallsOf("DropResponse") == 1; });
  CaseyLoads();
  AwaitShotSetup();
}

TEST_F(LiveMatchTest, ATieForCreditsShowsThatStakesAreRefunded) {
  StartMatch(GameType::MatchPlay);
  CaseyLoads();
  AwaitShotSetup();
  Push(R"(<e Code="106" ResultReason="0" Winner="2" WinnerUsername="Robin" Stake="50" Purse="0"><Result>)"
       R"(<e ActorNum="2" UserId=")" +
       ClientSession::Instance().userId + R"(" Score="3"/><e ActorNum=")" + std::to_string(caseyActor) +
       R"(" UserId=")" + caseyId + R"(" Score="3"/></Result></e>)");
  AwaitText("Both get their 50 credits back.");
  Pass(1);
  Photograph("mp-winner-tie-for-credits");
  ExpectNoTextIsCut();
}

TEST_F(LiveMatchTest, ATimeOutCanBringTheHoleThatDecidesATie) {
  StartMatch();
  CaseyLoads();
  AwaitShotSetup();
  const HoleSession& hole = *Game().holeSessions.front();
  Push("<e Code=\"108\" Channel=\"0\" ActorNr=\"1\" NextUserActorNum=\"2\" RemainingTries=\"1\" UserId=\"" + caseyId +
       "\" IsHoleComplete=\"true\"><HoleData><e IsTieBreakHole=\"true\" Id=\"" + hole.id + "\" CourseId=\"" +
       hole.courseId + "\" HoleNumber=\"1\" HoleXmlPath=\"" + hole.holeDefUrl + "\" PinId=\"" + hole.pinId +
       "\"/></HoleData></e>");
  Await<ScoreCardCommand>();
  RunUntil([&] { return !Find<ScoreCardCommand>(); });
  EXPECT_EQ(Game().currentHoleIndex, 1);
  AwaitShotSetup();
}

// Robin holes every tee shot, and the bots need more strokes.
TEST_F(LiveMatchTest, EveryTypeOfGameIsPlayedToItsEnd) {
  const struct {
    const char* title;
    GameType type;
    std::vector<std::string> bots;
    std::string coins, score;
  } cases[] = {{"coins", GameType::StrokePlay, {"Marlow"}, "100", "1"},
               {"stroke-play", GameType::StrokePlay, {"Marlow", "Pia", "Okoro"}, "", "1"},
               {"match-play", GameType::MatchPlay, {"Marlow"}, "", "1 UP"},
               {"skins", GameType::Skins, {"Marlow", "Pia"}, "", "1 skin"},
               {"alternate-shot", GameType::AlternateShot, {"Marlow", "Pia", "Okoro"}, "", "1 UP"}};
  server.Post(server.Http() + "/control/bots?mood=loses", "");
  for (const auto& one : cases) {
    SCOPED_TRACE(one.title);
    const auto setup = New<GameSetupRequest>();
    setup->courseId = "LARK";
    setup->holes = "hole_3";
    setup->hole = 3;
    setup->gameType = one.type;
    setup->coinsEntryFee = one.coins;
    if (one.type == GameType::AlternateShot) {
      setup->altShotTeam = {.partnerUserId = "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2a72",
                            .goldTeamTeeOffUserId = "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2c01"};
    }
    StartAgainst(one.bots, setup);
    PlayToEnd("end=cup");
    EXPECT_EQ(Reads("Continue"), Reads("Winner") || Reads("Tie"))
        << "the Continue button should appear together with the result";
    Pass(1);
    Photograph(std::string("mp-winner-") + one.title);
    const bool isTable = Find<GameModeWinnerPanel>();
    EXPECT_EQ(TextOf(isTable ? one.type == GameType::AlternateShot ? "scoreLabel" : "playerScore" : "gameScores"),
              one.score);
    PressKey(KeyCode::Return);
    Pass(0.2);
    EXPECT_FALSE(Find<MPWinnerPanel>() || Find<GameModeWinnerPanel>());
    GoOnToHome();
    if (HasFailure()) return;
  }
}

TEST_F(LiveMatchTest, TheFinalTableRanksTiedPlayersEqually) {
  const auto setup = New<GameSetupRequest>();
  setup->courseId = "LARK";
  setup->holes = "hole_3";
  setup->gameType = GameType::StrokePlay;
  StartAgainst({"Marlow", "Pia", "Okoro"}, setup);
  AwaitShotSetup();
  MPEndGameResult result;
  result.gameEndResult.winnerActorNum = 1;
  int actor = 0;
  for (const char* score : {"2", "4", "5", "4"}) {
    const std::string userId = Game().playerGameSessions[std::size_t(actor)]->player->userId;
    result.gameEndResult.results.push_back({++actor, userId, "", score});
  }
  Game().skinValuePerHole = 100;  // a match keeps its stake in the same field
  const auto tellsOfSkins = [&] {
    const auto panel = CreateGameModeWinnerPanel();
    panel->Init(result);
    const auto labels = panel->gameObject->FindAllInChildren<Label>();
    const bool tells = std::ranges::count(labels, "Open skins: 100 credits back each", &Label::Text);
    panel->gameObject->Destroy();
    return tells;
  };
  EXPECT_FALSE(tellsOfSkins());
  auto skins = result.gameEndResult.results;
  for (auto& row : skins) row.skinsWon = 0;
  std::swap(result.gameEndResult.results, skins);
  EXPECT_TRUE(tellsOfSkins());
  std::swap(result.gameEndResult.results, skins);

  const auto table = CreateGameModeWinnerPanel();
  table->Init(result);
  std::string places;
  for (const auto& row : table->gameObject->FindByName("losersTable")->Children()) places += row->name.back();
  EXPECT_EQ(places, "223");
  Pass(1);
  Photograph("mp-winner-flat", 1600, 720);
  const auto corners = [&](const GameObject* object) { return object->Find<Widget>()->WorldCorners(); };
  EXPECT_GE(corners(table->gameObject->FindByName("losersTable"))[0].y, corners(Seen("Button_Continue"))[2].y);
  table->gameObject->Destroy();
}

TEST_F(LiveMatchTest, TheShotTimerStaysVisibleInTheProfile) {
  StartMatch();
  CaseyLoads();
  AwaitShotSetup();
  Click("ButtonProfile");
  Click("Tab_Apparel");
  RunUntil([&] { return Seen("timerObject") && Seen("apparelScroll"); });
  Pass(0.5);
  Photograph("mp-profile-apparel");
  const auto corners = [&](const char* name) { return Seen(name)->Find<Widget>()->WorldCorners(); };
  EXPECT_GE(corners("apparelScroll")[0].y, corners("timerObject")[2].y);
}

TEST_F(LiveMatchTest, AHoleCanBeConceded) {
  const auto setup = New<GameSetupRequest>();
  setup->courseId = "LARK";
  setup->holes = "front_9";
  setup->gameType = GameType::MatchPlay;
  StartAgainst({"Marlow"}, setup);
  AwaitShotSetup();
  Click("ButtonMenu");
  Click("concedeHoleButton");
  Click("ButtonConfirm");
  RunUntil([&] { return Game().currentHoleIndex == 1; });
  EXPECT_TRUE(GameLogic::LocalMultiplayerSession()->holeSessions.front().isConceded);
}
