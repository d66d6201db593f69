// Tests the venue: how players enter rooms, play against friends and bots, and leave.
#include <thread>

#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/MultiLoader.h"
#include "engine/device/Application.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/files/UserFiles.h"
#include "engine/input/PressKey.h"
#include "engine/ui/Label.h"
#include "engine/ui/Screen.h"
#include "engine/ui/UiPanel.h"
#include "engine/web/WebCache.h"
#include "engine/web/WebTransfer.h"
#include "events/coins/CoinAwardPanel.h"
#include "localserver/OtherClient.h"
#include "localserver/VenueDoor.h"
#include "menu/TopHomeMenuPanel.h"
#include "menu/title/TitlePanel.h"
#include "multiplayer/match/JoinMpGameCommand.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/api/inventory/PurchaseItemRequest.h"
#include "net/errors/ErrorDialogPanel.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "play/aim/choice/ClubSelectionCommand.h"
#include "play/aim/meter/SwingMeterPanel.h"
#include "play/hud/HUDCommand.h"
#include "play/hud/VenueHUD.h"
#include "play/hud/menu/InGameMenuCommand.h"
#include "play/shot/ShotParameters.h"
#include "play/world/HoleDef.h"
#include "play/world/HoleSession.h"
#include "play/world/camera/CameraLogic.h"
#include "play/world/camera/CoverageLoaderCache.h"
#include "play/world/camera/GameCamera.h"
#include "shop/equipment/ClubLogic.h"
#include "social/chat/TwoPlayersTest.h"
#include "state/game/GameSession.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "ui/dialogs/ProgressPanel.h"
#include "venue/VenueTest.h"
#include "venue/board/VelmoraLeaderboardDisplay.h"

TEST_F(Venue, PlaysOneGameAfterAnother) {
  EnterOpenRoom();
  Look("waiting");
  RunUntil([&] { return VelMoraLogic::Session()->opponents.size() == 3; });
  Look("countdown");
  StartGame();
  Look("start");
  server.OrderShot("target=White&ring=0");
  AwaitShotSetup();
  Look("aim");
  EXPECT_FALSE(Reads("You play in the next game"));
  Click("ButtonClubSelection");
  EXPECT_TRUE(Await<ClubSelectionCommand>()) << "the open chat should not block the club selection";
  PressBack();
  EXPECT_FALSE(Find<ClubSelectionCommand>());
  Swing();
  RunUntil([&] { return VelMoraLogic::Session()->ShotSession()->totalScore > 0; });
  Find<HUDCommand>()->venue->VelmoraUpdateScores();  // as when another player's ball lands
  for (int view = 0; view < 2; ++view) Click("ViewButton");
  const auto ownPoints = [&] {
    for (const auto* row : world.Root()->FindAllInChildren<VelmoraHUDEntry>()) {
      if (PlayerLogic::PlayerIsYou(row->ShownPlayer().userId))
        return row->gameObject->FindByName("playerScore")->Find<Label>()->Text();
    }
    return std::string();
  };
  EXPECT_EQ(ownPoints(), "0") << "points should not appear before the ball has landed";
  for (int picture = 0; picture < 6; ++picture) Look("flight" + std::to_string(picture), 1.5);
  AwaitShotSetup();
  const std::string reported = UserFiles::Read("analytics.txt").value_or("");
  EXPECT_NE(reported.find("VelmoraGameBallHit"), reported.npos);
  EXPECT_NE(reported.find("TargetLanded=White"), reported.npos);
  Click("ViewButton");
  Look("everybody");
  Click("ButtonVelmoraScorecard");
  Look("card");

  EndPhase();  // closes what is open
  RunUntil([&] { return Seen("Button_Main_Menu") != nullptr; });
  Look("end");
  PressKey(KeyCode::Return);
  Look("won");
  EXPECT_TRUE(Seen("Button_PlayAgain"));
  StartGame();  // doesn't wait for players who are still looking at the results
  AwaitShotSetup();
  EXPECT_FALSE(Seen("Button_Main_Menu"));
  EXPECT_EQ(VelMoraLogic::Session()->ShotSession()->totalScore, 0);
  EndPhase();
  server.Fault("operation=RemoveActiveVelMoraGame&kind=delay&value=1000");
  Click("Button_Main_Menu");
  RunUntil([&] { return Find<ProgressPanel>() || !Find<VelMoraRoomCommand>(); });
  EXPECT_TRUE(Find<VelMoraRoomCommand>()) << "progress should be shown while the player leaves";
  Await<TopHomeMenuPanel>();
}

TEST_F(Venue, AcceptsASwingBeforeTheCameraViewHasLoaded) {
  EnterOpenRoom();
  StartGame();
  Swing();
  const auto shots = VelMoraLogic::Session()->ShotSession();
  RunUntil([&] { return shots->CurrentShot() == 1; });
  const CoverageDef tee = *CameraLogic::FindAvatarCamera();
  CoverageLoaderCache::Clear();
  WebCache::Remove(MediaProvider::GetHDMediaUrl(tee.url));
  server.Fault("kind=hold&operation=/media/" + tee.url);
  Swing();
  const auto waitDuringDownswing = [&](const auto& condition) {
    for (int frame = 0; frame < 5000 && !condition(); ++frame) {
      WebTransfer::Work(0.01);
      world.Step(0.0001);
    }
  };
  waitDuringDownswing([&] { return shots->CurrentShot() == 2; });
  server.Post(server.Http() + "/control/release", "");
  waitDuringDownswing([&] { return GameCamera::Instance()->activeCoverageDef == tee; });
  AwaitShotSetup();
}

TEST_F(Venue, TheShotPalLeadsToTheNearestTarget) {
  GoHome();
  Send(New<PurchaseItemRequest>("JEX_DORAVEZ"));
  KillClientAndStartAgain();
  EnterOpenRoom();
  StartGame();
  AwaitShotSetup();
  ASSERT_FALSE(HasFailure());
  ClubLogic::MatchSwingTypeToClub("JEX_08_01_SW");
  Shot().aimPos = Game().ActiveHoleSession()->holeDef->FindTarget("Yellow")->position;
  Shot().NotifyChanges(ShotParameters::EventFlags::AimPos);
  Pass(0.2);
  ASSERT_TRUE(Seen("palMark"));
  Swing(-Seen("palMark")->transform.LocalPosition().x / (float(Screen::Width()) / 4));
  const auto shots = VelMoraLogic::Session()->ShotSession();
  RunUntil([&] { return shots->CurrentShot() == 1; });
  EXPECT_GT(shots->totalScore, 0);
}

TEST_F(Venue, SponsorBoardsHideWhenTheyBlockTheView) {
  EnterOpenRoom();
  StartGame();
  const auto isSeen = [&] {
    const GameObject* board = world.Root()->FindByName("VelmoraTrench");
    return board && board->Find<MeshRenderer>()->IsActiveAndEnabled();
  };
  RunUntil(isSeen);
  Swing(0.3F);  // the camera for this ball is right behind that board
  RunUntil([&] { return !isSeen(); });
  Look("behind-the-board", 2);
  AwaitShotSetup();
  RunUntil(isSeen);
}

TEST_F(Venue, TakesAPlayerBackWhoWasCutOff) {
  EnterOpenRoom();
  StartGame();
  server.OrderShot("target=White&ring=0");
  AwaitShotSetup();
  Swing();
  RunUntil([&] { return VelMoraLogic::Session()->ShotSession()->totalScore > 0; });
  const int score = VelMoraLogic::Session()->ShotSession()->totalScore;
  Pass(10);

  OptionsLogic::Options().chatBlocked.Set(true);  // as when the client ended before it saved its options
  KillClientAndStartAgain();
  RunUntil([&] { return Seen("ButtonConfirm") != nullptr; });
  Look("question");
  PlayerLogic::CurrentPlayer()->coins = 0;  // The first ball has paid for the game.
  Click("ButtonConfirm");
  Await<VelMoraRoomCommand>();
  Pass(0.1);
  EXPECT_FALSE(Find<TitlePanel>()) << "the title panel should not remain behind the game";
  AwaitState(GameState::Active);
  Look("back");
  EXPECT_FALSE(Reads(StringTable::GetString("MPChatPanel.BlockedMessage")));
  EXPECT_EQ(VelMoraLogic::Session()->ShotSession()->totalScore, score);
  AwaitShotSetup();
  const auto loader = MultiLoader::Create();
  loader->Show();
  Pass(1);
  EXPECT_EQ(Find<ProgressPanel>()->gameObject->Find<UiPanel>()->Alpha(), 1)
      << "the progress panel should be visible again after the question";
  loader->Destroy();

  KillClientAndStartAgain();
  Click("ButtonCancel");
  Await<TopHomeMenuPanel>();
  KillClientAndStartAgain();  // the question isn't asked again
  Await<TopHomeMenuPanel>();
}

TEST_F(Venue, PausingTheAppWithASavedRoundShowsNoError) {
  GoHome();
  const auto round = New<GameSetupRequest>();  // a saved round, as when its swing device is missing
  round->courseId = "LARK";
  Send(round);
  EnterOpenRoom();
  Pass(2);
  const int profiles = CallsOf("GetProfile");
  for (const bool isPaused : {true, false}) Application::SetPaused(isPaused);
  RunUntil([&] { return CallsOf("GetProfile") > profiles; });
  Pass(2);
  EXPECT_FALSE(Find<ErrorDialogPanel>());
  Look("back-with-round");
}

// Events that occur while the range loads are handled after the return.
TEST_F(Venue, TakesAPlayerBackInEachPhase) {
  serverKeepsPace = false;  // or the phases would be over before the client is back
  const auto returnWhile = [&](const std::function<void()>& happens) {
    KillClientAndStartAgain();
    RunUntil([&] { return Seen("ButtonConfirm") != nullptr; });
    server.Fault("operation=/promos/Velmora&kind=hold");
    const int returns = CallsOf("Activate");
    Click("ButtonConfirm");
    RunUntil([&] { return CallsOf("Activate") > returns; });
    happens();
    for (int frame = 0; frame < 60; ++frame) {
      if (frame % 20 == 0) PollGameServerEventsCommand::PollEventsImmediately();
      WebTransfer::Work(0.02);
      world.Step(0.1);
    }
    server.Post(server.Http() + "/control/release", "");
    Await<VelMoraRoomCommand>();
  };
  server.Post(server.Http() + "/control/bots?mood=loses", "");
  EnterOpenRoom();
  AwaitState(GameState::Pending);
  returnWhile([&] { EndPhase(); });  // ends the countdown
  server.OrderShot("target=White&ring=0");
  AwaitShotSetup();
  Swing();
  RunUntil([&] { return VelMoraLogic::Session()->ShotSession()->totalScore == 30; });

  returnWhile([&] { server.LetTimePass(30); });  // the others play on
  AwaitShotSetup();
  int balls = 0;
  for (const auto& shots : VelMoraLogic::Session()->AllShotSessions()) balls += shots->CurrentShot();
  EXPECT_GE(balls, 1 + 2);

  returnWhile([&] { EndPhase(); });  // ends the game
  Await<CoinAwardPanel>();
  Look("won-while-returning");
  RunUntil([&] { return Seen("Button_Main_Menu") != nullptr; });
  ExpectServersScores();
}

TEST_F(Venue, ReturningPlayersLearnThatTheirGameIsOver) {
  EnterOpenRoom();
  Click("ButtonVelmoraScorecard");
  Look("card-before-a-game");
  EXPECT_TRUE(Reads("No game yet"));
  KillClientAndStartAgain();
  RunUntil([&] { return Seen("ButtonConfirm") != nullptr; });
  server.Fault("kind=errorCode&value=3089&operation=GetActiveVelMoraGame");  // as for a player without a place
  Click("ButtonConfirm");
  RunUntil([&] { return Reads("That game is over"); });
  Look("game-over");
  CloseDialog();
  Await<TopHomeMenuPanel>();
}

TEST_F(Venue, LetsLateComersWatchAlsoWhenTheyComeBack) {
  serverKeepsPace = false;  // the game has to last longer than the player watches

  GoHome();  // the name of a room depends on settings that the client loads
  RawClient other(server);
  other.SignIn("Alex", "larkclub5");
  VenueDoor::Enter(other, VenueDoor::Room());
  server.LetTimePass(6);
  RoomsTest::Hear<VelmoraGamePendingEvent>(other);
  EndPhase();

  EnterOpenRoom();
  AwaitState(GameState::Active);
  Look("late", 4);
  KillClientAndStartAgain();
  Click("ButtonConfirm");
  AwaitState(GameState::Active);
  Look("late-and-back", 4);
  EXPECT_FALSE(Find<SwingMeterPanel>());
  Click("ButtonVelmoraScorecard");
  PressBack();
  Pass(301);
  EXPECT_FALSE(Reads("You were away")) << "spectators should not be reported as away";
  EndPhase();
  Click("Button_Continue");
  StartGame();
  AwaitShotSetup();
}

// The guest's client declines by itself, as when the guest uses a swing device.
TEST_F(Venue, TellsTheHostWhoStaysAway) {
  RawClient guest(server);
  guest.SignIn("Alex", "larkclub5");
  EnterPrivateRoom(alex);
  AwaitText("Waiting for players");
  guest.actorSession = RoomsTest::Hear<InvitationEvent>(guest).actorSessionId;
  RoomsTest::Send(guest, "Quit", {{"Data_String_Reason", "Play with a swing sensor."}, {"Filter", "1"}});
  AwaitText("Alex is not coming");
  Look("stays-away");
}

TEST_F(Venue, HostsCanInviteAndRemoveFriendsInPrivateRooms) {
  server.Fault("operation=Invite&kind=drop&times=0");  // Marlow gets the invitation, but its reply is lost.
  EnterPrivateRoom(marlow);
  AwaitText("Your invitation may not have gone out");
  server.Post(server.Http() + "/control/clear", "");
  RunUntil([&] { return !VelMoraLogic::Session()->opponents.empty(); });
  EXPECT_TRUE(VelMoraLogic::IsLocalPlayerHost());
  Look("private");
  Click("ButtonRoomManagement");
  Look("manage");
  Click("remove_" + marlow);
  Look("remove");
  Click("ConfirmButtonRemove");
  Click("FrontButtonClose");  // at once, which must not stop the removal
  RunUntil([&] { return VelMoraLogic::Session()->opponents.empty(); });
  Look("alone");
}

// The countdown is extended for invited players, and shortened when they arrive. Menus stay open.
TEST_F(Venue, CountdownWaitsForLateInvitations) {
  RawClient guest(server);
  guest.SignIn("Alex", "larkclub5");
  const auto secondsLeft = [] { return (VelMoraLogic::Session()->startTime - SteadyNow()).TotalSeconds(); };
  EnterPrivateRoom(marlow);
  AwaitState(GameState::Pending);
  Click("ButtonRoomManagement");
  Click("ButtonInviteChoice");
  Click("PlayerButton_" + alex);
  EXPECT_LT(secondsLeft(), 20);
  Click("ButtonSendInvite");
  RunUntil([&] { return secondsLeft() > 30; });
  Look("awaits-a-guest");
  Click("ButtonMenu");
  Await<InGameMenuCommand>();
  RoomsTest::Accept(guest);
  RunUntil([&] { return VelMoraLogic::Session()->opponents.size() == 2 && secondsLeft() <= 20; });
  Look("menu-during-countdown");
  EXPECT_TRUE(Find<InGameMenuCommand>());
  PressBack();
  Look("guest-is-there");
  EndPhase();
  AwaitState(GameState::Active);
  AwaitShotSetup();
}

// A player whose client has ended keeps the place in the room, but isn't shown until the return.
TEST_F(Venue, DisconnectedPlayersAreHiddenUntilTheyReturn) {
  RawClient guest(server);
  guest.SignIn("Alex", "larkclub5");
  EnterPrivateRoom(alex);
  RoomsTest::Accept(guest);
  const auto& opponents = VelMoraLogic::Session()->opponents;
  RunUntil([&] { return !opponents.empty(); });
  StartGame();
  server.LetTimePass(61);
  RunUntil([&] { return opponents.empty(); });
  Look("without-a-guest");
  RoomsTest::Poll(guest);
  RunUntil([&] { return !opponents.empty(); });
  guest.SignIn("Alex", "larkclub5");  // the guest's client has restarted
  RunUntil([&] { return opponents.empty(); });
  RoomsTest::Send(guest, "GetActiveVelMoraGame");
  RoomsTest::Accept(guest);
  RunUntil([&] { return !opponents.empty(); });
  Look("with-the-guest");
  RoomsTest::Send(guest, "RemoveActiveVelMoraGame", {{"UserId", alex}});
  RunUntil([&] { return opponents.empty(); });
}

// Players who accept another game see progress while they leave this one.
TEST_F(Venue, LetsItsPlayersGoToAnotherGame) {
  RawClient friendly(server);
  friendly.SignIn("Alex", "larkclub5");
  EnterOpenRoom();
  StartGame();
  AwaitShotSetup();
  server.Fault("operation=RemoveActiveVelMoraGame&kind=delay&value=1000");
  TwoPlayersTest::InviteRobin(friendly);
  Click("ButtonOpenInvite");
  Click("FrontButtonAccept|" + alex);
  Click(alex + "|ButtonAccept_Accept");
  RunUntil([&] { return Find<ProgressPanel>() || !Find<VelMoraRoomCommand>(); });
  EXPECT_TRUE(Find<VelMoraRoomCommand>());
  Look("to-another-game", 0.4);
  Await<JoinMpGameCommand>();
  EXPECT_FALSE(Find<VelMoraRoomCommand>());
}

TEST_F(Venue, GuestsComeFromAnotherRoundAndFromHome) {
  serverKeepsPace = false;  // the guest is a process with its own clock
  OtherClient guest(server, "Venue.DISABLED_Guest");
  GoHome();
  RunUntil([&] { return CallsOf("HitBallE") > 0; });  // While a round loads, an invitation has no banner.
  EnterPrivateRoom(alex);
  const auto& opponents = VelMoraLogic::Session()->opponents;
  RunUntil([&] { return !opponents.empty(); });
  StartGame();
  RunUntil([&] { return VelMoraLogic::Session()->GetShotSession(alex)->totalScore == 30; });
  RunUntil([&] { return opponents.empty(); });
  EndPhase();
  Click("Button_Continue");
  Click("Button_PlayAgain");
  Click("ButtonRoomManagement");
  Click("ButtonInviteChoice");
  Click("PlayerButton_" + alex);
  const int invitations = CallsOf("Invite"), arrivals = CallsOf("Activate");
  Click("ButtonSendInvite");
  RunUntil([&] { return CallsOf("Invite") > invitations; });
  // Waits in real time, or the invitation would expire before the guest accepts.
  while (CallsOf("Activate") == arrivals && !guest.HasEnded())
    std::this_thread::sleep_for(std::chrono::milliseconds(50));
  RunUntil([&] { return !opponents.empty(); });
  AwaitState(GameState::Pending);
  RunUntil([&] { return guest.HasEnded(); });
  EXPECT_TRUE(guest.HasSucceeded());
}
TEST_F(Venue, DISABLED_Guest) {
  serverKeepsPace = false;  // the host is a process with its own clock
  if (!std::getenv("RUNNING_SERVER")) GTEST_SKIP() << "plays only against the other client";
  const auto accept = [&] {
    Click("ButtonOpenInvite");
    Click("FrontButtonAccept|" + robin);
  };
  StartClient("Alex", "larkclub5");
  StartRound();
  Swing();
  accept();
  Click(robin + "|ButtonAccept_Accept");  // the round ends
  AwaitState(GameState::Active);
  server.OrderShot("target=White&ring=0");
  Swing();
  RunUntil([&] { return VelMoraLogic::Session()->ShotSession()->totalScore == 30; });
  AwaitShotSetup();
  Click("ButtonMenu");
  Click("mainMenuButton");
  Click("ButtonConfirm");
  Await<TopHomeMenuPanel>();
  accept();
  AwaitState(GameState::Pending);
}

TEST_F(Venue, TellsWhyAPlayerIsOut) {
  EnterOpenRoom();
  StartGame();
  AwaitShotSetup();
  server.Fault("operation=GetEvents&kind=kick");
  Look("removed", 5);
  Click("ButtonCancel");
  Await<TopHomeMenuPanel>();

  EnterOpenRoom();
  StartGame();
  AwaitShotSetup();
  server.Fault("operation=HitBallVelmoraE&kind=errorCode&value=3088");
  Swing();
  Click("ButtonCancel");
  Await<TopHomeMenuPanel>();
}

TEST_F(Venue, UnansweredShotCountsOnlyOnce) {
  serverKeepsPace = false;  // the game has to last while the client waits for replies
  EnterOpenRoom();
  StartGame();
  const std::pair<const char*, const char*> cases[] = {{"kind=hold&operation=HitBallVelmoraE", "release"},
                                                       {"kind=drop&operation=HitBallVelmoraE&times=0", "clear"}};
  int score = 0;
  for (const auto& [mishap, end] : cases) {
    SCOPED_TRACE(mishap);
    AwaitShotSetup();
    server.OrderShot("target=White&ring=0");
    server.Fault(mishap);
    Swing();
    if (std::string_view(end) == "release") AwaitEndOfPatience();
    AwaitText("No answer from the server");
    Look("ball-unanswered", 0);
    server.Post(server.Http() + "/control/" + end, "");
    RunUntil([&] { return VelMoraLogic::Session()->ShotSession()->totalScore > score; });
    score = VelMoraLogic::Session()->ShotSession()->totalScore;
  }
  EXPECT_EQ(VelMoraLogic::Session()->ShotSession()->CurrentShot(), 2);
  AwaitShotSetup();
  server.Fault("kind=drop&operation=HitBallVelmoraE&times=0");
  Swing();
  AwaitText("No answer from the server");
  EndPhase();
  server.Post(server.Http() + "/control/clear", "");
  RunUntil([&] { return Seen("Button_Main_Menu") != nullptr; });
  Look("ended-unanswered");
  ExpectServersScores();
}

TEST_F(Venue, PlayersWithoutCoinsCanWatch) {
  serverKeepsPace = false;  // or the countdown would be over before the client hears of it
  EnterOpenRoom();
  AwaitState(GameState::Pending);
  PlayerLogic::CurrentPlayer()->coins = 10;
  StartGame();
  RunUntil([&] { return Seen("ButtonConfirm") != nullptr; });
  Look("question-of-coins");
  EndPhase();  // also closes the question
  RunUntil([&] { return Seen("Button_Main_Menu") != nullptr; });
  EXPECT_FALSE(Seen("ButtonConfirm"));
  AwaitState(GameState::Pending);
  Click("ButtonVelmoraScorecard");
  PressBack();
  StartGame();
  Click("ButtonCancel");
  Look("watching", 4);
  Pass(301);
  EXPECT_FALSE(Reads("You were away"));
  RunUntil([&] {
    const auto all = VelMoraLogic::Session()->AllShotSessions();
    return std::ranges::any_of(all, [](const auto& shots) { return shots->totalScore > 0; });
  });
  EndPhase();
  ExpectServersScores();
}
