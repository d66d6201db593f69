/*
 * Follows the ways into a match, from coin rooms, quick searches, the hole choice for swing
 * devices and invitations, and disturbs some of them on the way. SetUpGame is the common start of
 * the disturbed ones: it holds back the reply to GameSetup and returns in that gap, where a test
 * can pause the client, cancel, press back or let the session expire. In the invitation tests Alex
 * invites through a raw client, and Hear lets Robin's client receive the news before the test
 * reads the list of invitations.
 */
#include "chance/Fingers.h"
#include "engine/device/Application.h"
#include "engine/input/Input.h"
#include "engine/ui/layout/NewsPlace.h"
#include "events/coins/RoomSelectEntry.h"
#include "events/coins/RoomSelectPanel.h"
#include "menu/TopHomeMenuPanel.h"
#include "menu/TopMainMenuCommand.h"
#include "multiplayer/game/PlayMpGameCommand.h"
#include "multiplayer/match/CreateInviteMpGameCommand.h"
#include "multiplayer/match/CreateQuickMpGameCommand.h"
#include "multiplayer/match/JoinMpGameCommand.h"
#include "multiplayer/match/MPBannerNotificationPanel.h"
#include "multiplayer/match/MatchmakingTest.h"
#include "net/api/devices/StartSwingDeviceSessionRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/events/BaseEvent.h"
#include "net/events/EventCode.h"
#include "net/transport/ClientSession.h"
#include "options/OptionsDeepLink.h"
#include "social/invitations/InvitationManager.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/devices/SwingDeviceSession.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"

using HoleGroup = MpGameIdentifier::HoleGroup;

namespace {
struct WaysIntoMatches : MatchmakingTest {
  // Raises the click on the entry itself, so it doesn't matter where the entry is on the screen.
  // If no room has this name, nothing happens and the caller's next wait fails.
  void Tap(const std::string& room) {
    for (const RoomSelectEntry* entry : world.Root()->FindAllInChildren<RoomSelectEntry>()) {
      if (entry->riskPool.name == room) entry->button->onClick.Raise(entry->gameObject);
    }
  }
  // Returns when the game is set up, but before the client has received the reply.
  void SetUpGame() {
    GoHome();
    Click("ButtonPlay");
    Await<RoomSelectPanel>();
    Pass(1);
    // The delay has to be ordered before the tap, because after it the search may reach GameSetup
    // at any time.
    server.Fault("operation=GameSetup&kind=delay&value=1000");
    Tap("ORCHARD");
    RunUntil([&] { return CallsOf("SetProperty") > 0; });
    server.LetTimePass(15);  // until a player joins
    // The inner quotes are part of the text to count, so that longer names containing GameSetup
    // are left out.
    RunUntil([&] { return CallsOf("\"GameSetup\"") > 0; });
  }
  // The world doesn't step between pausing and resuming. Only the server's clock moves on, for
  // example by 100 seconds, and the client meets all the consequences when it returns.
  void LookAway(int seconds = 0) {
    Application::SetPaused(true);
    if (seconds > 0) server.LetTimePass(seconds);
    Application::SetPaused(false);
  }
  // The score windows of all searches, in their order.
  std::vector<std::string> ScoresSearched() const {
    const std::string log = server.Log();
    std::vector<std::string> windows;
    const std::string key = ";Avg=";
    for (std::size_t at = 0; (at = log.find("regex://", at)) != std::string::npos; ++at) {
      const std::size_t begin = log.find(key, at) + key.size();
      windows.push_back(log.substr(begin, log.find(";CG=", begin) - begin));
    }
    return windows;
  }
};
}  // namespace

TEST_F(WaysIntoMatches, CoinRoomLeadsToAnOpponentAndTheFirstTee) {
  GoHome();
  Click("ButtonPlay");
  Await<RoomSelectPanel>();
  Pass(1);
  Tap("ORCHARD");
  Await<MPVersusPanel>();
  Pass(1);
  Photograph("versus-coins-searching");
  EXPECT_TRUE(Seen("coinRoomLabel"));
  RunUntil([&] { return Find<MPVersusPanel>()->HasOpponents(); });
  Pass(1);
  Photograph("versus-coins-found");
  // The reference turns empty when the panel is destroyed, which is what the next wait looks for.
  const Ref<MPVersusPanel> panel(Find<MPVersusPanel>());
  // The expectation is checked at each step of the wait, so at the moment the panel goes, the
  // meter or the game must already be there.
  RunUntil([&] {
    EXPECT_TRUE(panel || IsMeterReady() || Find<PlayMpGameCommand>()) << "nothing is on the screen";
    return !panel;
  });
  Photograph("versus-coins-first-tee");
  // The opponent may tee off first, so a missing meter is fine as long as it isn't Robin's turn.
  RunUntil([&] { return Game().coinsEntryFee == "100" && (IsMeterReady() || !GameLogic::IsLocalPlayerActive()); });
}

TEST_F(WaysIntoMatches, SwitchingAppsDuringSetupStillStartsTheGame) {
  SetUpGame();
  // The client is away between its GameSetup request and the delayed reply.
  LookAway();
  RunUntil([&] { return Find<PlayMpGameCommand>() || Find<ErrorDialogCommand>(); });
  EXPECT_FALSE(Find<ErrorDialogCommand>());
}
TEST_F(WaysIntoMatches, EventsMissedDuringALongAbsenceReachTheGame) {
  SetUpGame();
  LookAway(100);
  Await<PlayMpGameCommand>();
  // The game has ended on the server during the absence, and this event must still be delivered
  // afterwards.
  EXPECT_TRUE(std::ranges::any_of(Game().inbox, [](const auto& event) { return event->Is(EventCode::GameEnd); }));
}
TEST_F(WaysIntoMatches, SwitchingAppsWhileLeavingStillLeavesTheGame) {
  SetUpGame();
  Click("ButtonCancel");
  // Follows the click at once, so the pause falls into the leaving itself.
  LookAway();
  RunUntil([&] { return Find<RoomSelectPanel>() || Find<ErrorDialogCommand>(); });
  EXPECT_FALSE(Find<ErrorDialogCommand>());
}

// The finger goes down on the arrow of the search, and comes up on that of the rooms.
TEST_F(WaysIntoMatches, BackPressAfterTheMatchBeginsIsIgnored) {
  SetUpGame();
  const Ref<CreateQuickMpGameCommand> search(Find<CreateQuickMpGameCommand>());
  // The search has ended here but the match isn't open yet, and only in this gap can a press still
  // hit the arrow.
  RunUntil([&] { return search->GetState() == BaseCommand::State::Exited; });
  const Vector2 arrow = Fingers::PixelOf(*Seen("ButtonBack"));
  // The two phases are injected in separate steps, so that the screen can change while the finger
  // is down.
  for (const auto phase : {Touch::Phase::Began, Touch::Phase::Ended}) {
    Input::InjectTouch(0, phase, arrow);
    world.Step();
  }
  RunUntil([&] { return Find<PlayMpGameCommand>() || Find<TopHomeMenuPanel>(); });
  EXPECT_TRUE(Find<PlayMpGameCommand>()) << "the match should open instead of the home screen";
}

TEST_F(WaysIntoMatches, SessionLossDuringSetupRefundsTheStake) {
  SetUpGame();
  const auto purse = [&] { return server.Get(server.Http() + "/control/purse?player=Robin").body; };
  // The purse is read when the stake has already been taken, so a later change means that money
  // has come back.
  const std::string staked = purse();
  server.Fault("kind=expireSession");
  LookAway();
  RunUntil([&] { return purse() != staked || Find<ErrorDialogCommand>(); });
  // This is the balance with the full stake returned.
  EXPECT_THAT(purse(), testing::HasSubstr("Coins=\"125000\""));
}

TEST_F(WaysIntoMatches, SearchWidensItsScoreRangeOverTime) {
  GoHome();
  server.Post(server.Http() + "/control/bots?mood=off", "");
  Configure([](auto& config) {
    // Short time limits let the search move through all its criteria within the test.
    for (auto& criterion : config.coinGames.matching) criterion.timeOut = 1;
  });
  // The average counts as 100, without its fraction. The first window is ten points to each side,
  // 90 to 110, the second twenty-five, 75 to 125. The later ones accept whatever stands before the
  // next semicolon.
  PlayerLogic::CurrentPlayer()->coinStreakScoreAvg = 100.7F;
  const auto search = CreateQuickMpGameCommand::Create(nullptr);
  search->CreateCoinGame({.holeGroup = HoleGroup::Random3, .entryFee = "100", .courseIdName = "LARK"});
  search->Run();
  RunUntil([&] { return ScoresSearched().size() >= 4; });
  const auto windows = ScoresSearched();
  EXPECT_EQ(windows[0], "(9[0-9]|10[0-9]|110)");
  EXPECT_EQ(windows[1], "(7[5-9]|8[0-9]|9[0-9]|10[0-9]|11[0-9]|12[0-5])");
  EXPECT_EQ(windows[2], "[^;]+");
  EXPECT_EQ(windows[3], "[^;]+");
  Click("ButtonCancel");
  AwaitEnd(search);
}

TEST_F(WaysIntoMatches, PlayersWithASwingDeviceChooseTheHoles) {
  GoHome();
  SwingDeviceManager::SelectDevice(SwingDeviceType::Phigolf);
  const auto session = New<StartSwingDeviceSessionRequest>(SwingDeviceType::Phigolf);
  Send(session);
  // The test has sent the request itself, so it also has to store the id from the reply in the
  // client's session.
  ClientSession::Instance().swingDeviceSession->id = session->response->swingDeviceSessionId;
  Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<CreateMPGameDeepLink>());
  RunUntil([&] { return Seen("ButtonAnyHole"); });
  Pass(1);
  Photograph("versus-device-holes");
  Click("ButtonAnyHole");
  RunUntil([&] { return Seen("ButtonCancel"); });
  Click("ButtonCancel");
  RunUntil([&] { return Seen("Button3Hole"); });  // asked again
  Pass(1);
  Click("Button3Hole");
  Await<PlayMpGameCommand>();
  EXPECT_EQ(Game().MultiplayerCount(), 2);
}

TEST_F(WaysIntoMatches, InvitationForAnotherSwingDeviceShowsMessage) {
  GoHome();
  SwingDeviceManager::SelectDevice(SwingDeviceType::Phigolf);
  // The device is selected while the invitation arrives, so that it is listed, and is gone before
  // Robin joins, so that joining has to end with a message.
  InviteRobin(alex, "Type=1;CourseId=LARK;NumOfHoles=random_3;Mode=2;MP=4;MobileClient=1;SWD=2");
  Hear();
  ASSERT_EQ(Invitations().size(), 1U);
  SwingDeviceManager::SelectDevice(SwingDeviceType::None);  // switched off after the invitation
  // The parent is never run. It is only there for the joining command to belong to.
  const auto parent = JoinMpGameCommand::Create(nullptr, "");
  const auto command = JoinMpGameCommand::Create(parent, Invitations().front()->actorSessionId);
  command->Run();
  RunUntil([&] { return Seen("Button1") || Seen("Button2_2"); });
  Pass(0.5);
  Photograph("versus-other-device");
  CloseDialog();
  AwaitEnd(command);
  EXPECT_EQ(command->result, JoinMpGameCommand::Result::Cancel);
}

TEST_F(WaysIntoMatches, ExpiredInvitationShowsMessage) {
  GoHome();
  InviteRobin(alex, "Type=1;CourseId=LARK;NumOfHoles=random_3;Mode=2;MP=4;MobileClient=1");
  Hear();
  ASSERT_EQ(Invitations().size(), 1U);
  const auto parent = JoinMpGameCommand::Create(nullptr, "");
  const auto command = JoinMpGameCommand::Create(parent, Invitations().front()->actorSessionId);
  // Alex leaves after the id has been read but before the command runs. The client hasn't heard of
  // it, so it tries to enter a room that is no longer on offer.
  AlexQuits("");
  command->Run();
  AwaitText("This invitation has run out.");
  CloseDialog();
  AwaitEnd(command);
  EXPECT_EQ(command->result, JoinMpGameCommand::Result::Cancel);
}

TEST_F(WaysIntoMatches, FriendsWhoInviteEachOtherEndInOneGame) {
  const char* const theirs = "Type=1;CourseId=LARK;NumOfHoles=random_3;Mode=2;MP=4;MobileClient=1";
  GoHome();
  InviteFromMenu("Alex");
  AlexHears<InvitationEvent>();
  InviteRobin(alex, theirs);
  // Robin accepts nothing by hand. The crossing invitation alone has to bring the client into
  // Alex's room, which Alex notices by the activation.
  Await<JoinMpGameCommand>();
  AlexHears<ActivateEvent>();
  Pass(1);
  Photograph("versus-crossed");
  AlexQuits("");
  Click("ButtonRemove");
  Await<TopHomeMenuPanel>();
  Pass(1);
  EXPECT_FALSE(Find<MPBannerNotificationPanel>()) << "an accepted invitation should not be offered again";

  // Alex's invitation may also come first.
  InviteRobin(alex, theirs);
  Hear();
  RunUntil([&] { return !Invitations().empty(); });
  // Robin now invites Alex while the invitation from Alex is already listed, so the command must
  // end by joining that game instead of keeping a second room open.
  const auto command = CreateInviteMpGameCommand::Create(nullptr, {alexId});
  command->Run();
  AwaitEnd(command);
  EXPECT_EQ(command->result, CreateInviteMpGameCommand::Result::JoinInvitedGame);
  EXPECT_EQ(*InvitationManager::activeInvitation, Invitations().back());
}

TEST_F(WaysIntoMatches, InvitationBannerClosesWhenTheInvitationIsWithdrawn) {
  GoHome();
  InviteRobin(alex);
  Await<MPBannerNotificationPanel>();
  Pass(1);
  Photograph("versus-banner");
  // The title shares its place with the banner: it is hidden at 0 while the banner shows, and back
  // at 1 while the banner waits.
  const auto titleAlpha = [] { return NewsPlace::Seen()->gameObject->Find<Widget>()->Alpha(); };
  EXPECT_EQ(titleAlpha(), 0);
  Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<OptionsDeepLink>());
  Pass(2);
  Photograph("versus-banner-options");
  EXPECT_EQ(titleAlpha(), 1) << "the banner waits out of sight";
  PressBack();
  RunUntil([&] { return titleAlpha() == 0; });
  // Alex withdraws the invitation by leaving, and the client learns of it with the next events.
  AlexQuits("");
  Hear();
  EXPECT_TRUE(Invitations().empty());
  Pass(1);  // instead of ten seconds
  EXPECT_FALSE(Find<MPBannerNotificationPanel>());
}
