/*
 * Interrupts Robin's matchmaking search at many points and checks that no open room, active actor
 * session or paid stake is left over. Robin is played by the client under test, through menu
 * links, buttons and commands, while Alex sends raw requests to the same test server.
 * AlexFindsRoom is the common probe: it searches as another player would, so a room that Robin
 * left behind shows up as a match. The tests begin with GoHomeAlone, so that no bot ends a search
 * early, and those that need a bot as opponent switch the bots on again later.
 */
#include "account/signin/LoginLoaderPanel.h"
#include "engine/ui/UiPanel.h"
#include "events/EventDeepLinks.h"
#include "events/coins/RoomSelectPanel.h"
#include "menu/TopHomeMenuPanel.h"
#include "menu/TopMainMenuCommand.h"
#include "multiplayer/game/PlayMpGameCommand.h"
#include "multiplayer/match/CreateMPGameCommand.h"
#include "multiplayer/match/CreateQuickMpGameCommand.h"
#include "multiplayer/match/MPAutoLobbyCommand.h"
#include "multiplayer/match/MPBannerNotificationPanel.h"
#include "multiplayer/match/MatchmakingTest.h"
#include "multiplayer/match/panels/MPVersusPanel.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/events/GameEndEvents.h"
#include "net/events/SocialEvents.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "social/SocialDeepLinks.h"
#include "social/invitations/InvitesCommand.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/player/PlayerLogic.h"
#include "state/session/PushedEvents.h"
#include "ui/dialogs/ProgressPanel.h"

namespace {
// Robin looks for a game, and is interrupted.
struct Places : MatchmakingTest {
  // With the bots off, a search stays open until the test itself ends it or sends Alex. The mood
  // is kept on the server, so a test has to post "usual" before it can expect a bot.
  void GoHomeAlone() {
    GoHome();
    RunUntil([&] { return !Find<ExecuteRequestCommand>(); });  // home also shows a Cancel button while it loads
    server.Post(server.Http() + "/control/bots?mood=off", "");
  }
  // Starts a search without going through the menu. The caller keeps the returned reference, so
  // that it can destroy the command or wait for its end.
  Ref<CreateQuickMpGameCommand> Search() {
    const auto search = CreateQuickMpGameCommand::Create(nullptr);
    search->holeGroup = MpGameIdentifier::HoleGroup::Random3;
    search->Run();
    return search;
  }
  // Returns whether a room was left behind, in which other players would wait in vain.
  bool AlexFindsRoom() {
    // Both create flags are 0, so this request only looks for a room. If it opened one on a miss,
    // the next probe would find Alex's own room.
    const RawReply found = alex.Game(
        kGenericRouter, "OpenGame",
        R"("CreateIfNoMatch":"0","CreateNew":"0","MinAS":"3","MaxAS":"5","Moderator":"0",)"
        R"("Name":"jex://Type=1","Pool":"3","Search":"regex://.*","Skill":"0","Values":"","ReservedSlots":"0")");
    // After a match, Alex's next requests go to the room just found.
    // CancellingAtTheStartRefundsBothStakes relies on this to make Alex the opponent.
    alex.actorSession = AttributeOf(found, "ASID");
    return AttributeOf(found, "ERR") == "0";
  }
  // Returns right after the click, while the first requests may still be under way, so that a test
  // can step in there. SearchFromMenu waits on until the client has an active actor session.
  void BeginSearchFromMenu() {
    const auto link = std::make_shared<CreateMPGameDeepLink>();
    SwingDeviceManager::SelectDevice(SwingDeviceType::Phigolf);  // players with a swing device choose no coin room
    Find<TopMainMenuCommand>()->DispatchDeepLink(link);
    RunUntil([&] { return Seen("Button3Hole"); });
    Pass(1);
    Click("Button3Hole");
  }
  void SearchFromMenu() {
    BeginSearchFromMenu();
    RunUntil([&] { return RavorerRequestHandler::Instance().IsActorSessionActive(); });
    Pass(0.5);
  }
};
}  // namespace

TEST_F(Places, AreGivenBackWheneverASearchEnds) {
  GoHomeAlone();
  // The search is interrupted at three of its requests. Each reply is delayed, so that the
  // interruption falls between a request and its answer.
  for (const char* request : {"GetCourseList", "OpenGame", "SetProperty"}) {
    for (const bool isCancelled : {true, false}) {
      SCOPED_TRACE(std::string(request) + (isCancelled ? ", cancelled" : ", destroyed"));
      // The count includes the earlier rounds, so only a rise above this value shows that the
      // present search has sent the request.
      const int before = CallsOf(request);
      server.Fault("kind=delay&value=700&operation=" + std::string(request));
      const auto search = Search();
      RunUntil([&] { return CallsOf(request) > before; });
      // A cancelled search is destroyed after it has ended by itself, the other one in the middle
      // of its request.
      if (isCancelled) {
        Click("ButtonCancel");
        AwaitEnd(search);
      }
      search->Destroy();
      // The delayed reply may still open a room after the search has gone. Without this pause Alex
      // could look too early, find nothing, and the test would pass for the wrong reason.
      Pass(2);
      RunUntil([&] { return !AlexFindsRoom(); });
      EXPECT_FALSE(RavorerRequestHandler::Instance().IsActorSessionActive());
    }
  }
}

TEST_F(Places, AreLeftOnlyWhenThePlayerAgrees) {
  GoHomeAlone();
  SearchFromMenu();
  // During a search this link leads to a question first, and the invitations open only once it is
  // confirmed.
  const auto openInvitations = [&] {
    Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<InvitesDeepLink>());
    RunUntil([&] { return Seen("ButtonConfirm"); });
    Pass(0.5);
  };
  openInvitations();
  Photograph("place-question");
  EXPECT_FALSE(Find<ProgressPanel>()) << "the search should be hidden while the question is open";
  // Declining has to leave both the search and its actor session as they were.
  Click("ButtonCancel");
  Pass(0.5);
  EXPECT_TRUE(Find<CreateQuickMpGameCommand>() && Find<CreateQuickMpGameCommand>()->IsRunning());
  EXPECT_TRUE(RavorerRequestHandler::Instance().IsActorSessionActive());
  // This time Robin agrees, so the invitations open and the room must disappear.
  openInvitations();
  Click("ButtonConfirm");
  Await<InvitesCommand>();
  RunUntil([&] { return !AlexFindsRoom(); });
}

TEST_F(Places, SimultaneousLinksDuringASearchLeaveNoRoomOpen) {
  GoHomeAlone();
  for (const char* request : {"GetCourseList", "OpenGame", "SetProperty"}) {
    SCOPED_TRACE(request);
    const int before = CallsOf(request);
    server.Fault("kind=delay&value=700&operation=" + std::string(request));
    BeginSearchFromMenu();
    RunUntil([&] { return CallsOf(request) > before; });
    // The three links follow each other without a step of the world between them, so each arrives
    // before the one before it has been worked off.
    Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<CreateMPGameDeepLink>());  // already open
    Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<InvitesDeepLink>());
    Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<CreateMPGameDeepLink>());
    Pass(1);
    // The question need not appear at every stage of the search, so it is answered only if it is
    // there.
    if (Seen("ButtonConfirm")) Click("ButtonConfirm");
    // Either link may win. What counts here is that no room stays open, whichever it is.
    RunUntil([&] { return Find<InvitesCommand>() || Find<CreateMPGameCommand>(); });
    Pass(2);
    Click("ButtonBack");
    GoHome();
    // BeginSearchFromMenu has selected a swing device, so home may show the section for it instead
    // of the play button.
    RunUntil([&] { return Seen("ButtonPlay") || Seen("swingDeviceCardSection"); });
    RunUntil([&] { return !AlexFindsRoom(); });
  }
}

TEST_F(Places, GameStartClosesTheLeaveQuestion) {
  GoHomeAlone();
  // The game must find an opponent and begin while the question is still open.
  server.Post(server.Http() + "/control/bots?mood=usual", "");
  const auto room = std::make_shared<CoinRoomDeepLink>();
  room->roomIndex = 0;
  Find<TopMainMenuCommand>()->DispatchDeepLink(room);
  RunUntil([&] { return RavorerRequestHandler::Instance().IsActorSessionActive(); });
  Pass(0.3);  // the lobby has something to do until the game begins
  Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<InvitesDeepLink>());
  RunUntil([&] { return Seen("ButtonConfirm"); });
  // Nobody answers the question, so the start of the game has to remove it.
  Await<PlayMpGameCommand>();
  EXPECT_FALSE(Seen("ButtonConfirm"));
}

// "Cancel" can be pressed until the game is visible, but the stakes are paid before that.
TEST_F(Places, CancellingAtTheStartRefundsBothStakes) {
  GoHomeAlone();
  // Asks the server with Alex's client for either player's balance, so a refund counts only when
  // the server has booked it. The text in "more" begins with the quote that closes the user id.
  const auto coins = [&](const std::string& userId) {
    const std::string more = R"(","FlashVersion":"x","IncludeMultiPlayerResults":"0","SwingDeviceType":"0")";
    return std::stoi(AttributeOf(alex.Game(kGameServer, "GetProfile", R"("UserId":")" + userId + more), "Coins"));
  };
  const int before = coins(robinId), ofAlex = coins(alexId);
  const auto room = std::make_shared<CoinRoomDeepLink>();
  room->roomIndex = 0;
  // Brings both players to the moment just after payment. Alex takes the place in Robin's room and
  // reports ready, and a new GameSetup call shows that the game is being set up, with 100 coins
  // gone from each balance.
  const auto beginGame = [&] {
    const int setups = CallsOf("GameSetup");
    Find<TopMainMenuCommand>()->DispatchDeepLink(room);
    RunUntil([&] { return AlexFindsRoom(); });
    AlexIs("done");
    AlexHears<StartEvent>();
    AlexIs("readyToPlay");
    RunUntil([&] { return CallsOf("GameSetup") > setups; });
    EXPECT_EQ(coins(robinId), before - 100);
    EXPECT_EQ(coins(alexId), ofAlex - 100);
  };
  const auto expectStakesAreBack = [&] {
    EXPECT_FALSE(Find<ErrorDialogCommand>());
    EXPECT_EQ(coins(robinId), before);
    EXPECT_EQ(coins(alexId), ofAlex);
  };
  // Cancels at once, after half a second and after one and a half seconds, to meet the start of
  // the game at different stages.
  for (const double seconds : {0.0, 0.5, 1.5}) {
    SCOPED_TRACE(seconds);
    beginGame();
    Pass(seconds);
    // In this round the Quit call is dropped, and still both stakes must return and Alex must hear
    // that the game has ended. The comparison is exact, because the value comes straight from the
    // list.
    if (seconds == 0.5) server.Fault("operation=Quit&kind=drop");
    Click("ButtonCancel");
    Await<RoomSelectPanel>();
    AlexHears<GameEndEvent>();
    expectStakesAreBack();
    // Both leave the finished game, so that the next round starts from the home screen again.
    AlexQuits("");
    PressBack();
    Await<TopHomeMenuPanel>();
  }
  // Now the opponent leaves instead of Robin. The stakes come back and the search goes on by
  // itself, until a bot joins and the first shot can be played.
  beginGame();
  AlexQuits("");
  Pass(2);
  EXPECT_TRUE(Reads("Looking for a rival")) << "the search should continue after the opponent leaves";
  expectStakesAreBack();
  server.Post(server.Http() + "/control/bots?mood=usual", "");
  AwaitShotSetup();
}

// The search goes on behind the question, and has replaced the first lobby by then.
TEST_F(Places, OpponentFoundDuringTheLeaveQuestionIsShown) {
  GoHomeAlone();
  const auto room = std::make_shared<CoinRoomDeepLink>();
  room->roomIndex = 0;
  Find<TopMainMenuCommand>()->DispatchDeepLink(room);
  RunUntil([&] { return RavorerRequestHandler::Instance().IsActorSessionActive(); });
  Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<InvitesDeepLink>());
  RunUntil([&] { return Seen("ButtonConfirm"); });
  // This pointer is only compared, never followed, so it doesn't matter that its lobby may be gone
  // by then.
  const auto* first = Find<MPAutoLobbyCommand>();
  RunUntil([&] { return Find<MPAutoLobbyCommand>() && Find<MPAutoLobbyCommand>() != first; });
  server.Post(server.Http() + "/control/bots?mood=usual", "");
  Await<PlayMpGameCommand>();
  Photograph("place-found");
  // The panel must have become visible again, although the question was open when the opponent was
  // found.
  EXPECT_GT(Find<MPVersusPanel>()->gameObject->Find<UiPanel>()->Alpha(), 0);
}

TEST_F(Places, UrgentMessagesCanBeReadDuringASearch) {
  GoHomeAlone();
  SearchFromMenu();
  // The pending id and the server's reply have to be in place before the event is raised, since
  // the client then loads the message.
  PlayerLogic::AddPendingMessageId("news", true);
  server.NextReply("GetMessage", R"(<response ERR="0"><Message MessageId="news" IsUrgent="1" Name="cup"
      Header="The cup begins" LinkType="0" LinkText="Play" JSON=""/></response>)");
  SessionLogic::onUrgentMessage->Raise();
  Await<LoginLoaderPanel>();
  Pass(1);
  Photograph("place-urgent");
  EXPECT_FALSE(Find<ProgressPanel>()) << "the search should be hidden while the message is open";
  Click("ButtonClose");
  Await<ProgressPanel>();
  Pass(0.5);

  // The search would hide an invitation, so the invitation waits.
  RavorerRequestHandler::Instance().onEventReceived.Raise(ParseXml<InvitationEvent>(
      R"(<e Code="51" ASID="1" UserID="6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b03" Username="Marlow"
          Name="Type=1;NumOfHoles=front_9;CourseId=LARK;MobileClient=1;SWD=2"/>)"));
  Pass(2);
  EXPECT_FALSE(Find<MPBannerNotificationPanel>());
  // The end of the search releases the waiting invitation, so its banner appears without another
  // event.
  Click("ButtonCancel");
  Await<MPBannerNotificationPanel>();
}
