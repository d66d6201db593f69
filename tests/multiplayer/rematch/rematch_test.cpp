/*
 * Asks for another game during a running match and follows the request to a new game or back to
 * the room selection. Each test reaches the first shot and then raises the HUD's restart
 * notification, after putting a coin fee or a stake in place where the case needs one. With coins
 * the new game begins by itself, otherwise it goes through a lobby where Robin tees off. Casey is
 * a raw client who can ask first, decline, leave or stay silent, while Marlow joins without help
 * from the test.
 */
#include "core/strings/StringTable.h"
#include "engine/device/Application.h"
#include "engine/web/WebTransfer.h"
#include "events/coins/RoomSelectPanel.h"
#include "multiplayer/end/MPEndGameResult.h"
#include "multiplayer/game/LiveMatchTest.h"
#include "multiplayer/lobby/GameModeLobbyPanel.h"
#include "multiplayer/match/MPAutoLobbyCommand.h"
#include "multiplayer/match/panels/MPVersusPanel.h"
#include "multiplayer/saved/ResumeMPGamePanel.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/api/social/GetInvitationsRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "play/hud/HUDCommand.h"
#include "state/game/GameSession.h"

namespace {
struct Rematches : LiveMatchTest {
  // Starts a game with Marlow, and asks for a rematch on the first tee.
  void AskForRematch(const std::string& coins) {
    const auto setup = New<GameSetupRequest>();
    setup->courseId = "LARK";
    setup->holes = "front_9";
    setup->gameType = GameType::StrokePlay;
    setup->coinsEntryFee = coins;
    StartAgainst({"Marlow"}, setup);
    AwaitShotSetup();
    // The id has to be kept before the restart, since ExpectNewGame and TeeOffWithoutCasey
    // recognise the new game by its different id.
    gameId = Game().gameId;
    Find<HUDCommand>()->onNotify.Raise(HUDCommand::Notification::Restart);
  }
  void AskForRematchForCredits() {
    const auto setup = New<GameSetupRequest>();
    setup->courseId = "LARK";
    setup->holes = "front_9";
    setup->gameType = GameType::MatchPlay;
    StartAgainst({"Marlow"}, setup);
    AwaitShotSetup();
    gameId = Game().gameId;
    // The hole group and the stake are set on the running match, and must be there before the
    // restart is raised, because the rematch takes its terms from them.
    Game().holeGroup = MpGameIdentifier::HoleGroup::Front9;
    ClientSession::Instance().multiplayerGameResults->gameEndResult.stake = 100;
    Find<HUDCommand>()->onNotify.Raise(HUDCommand::Notification::Restart);
  }
  // Asks until at least one room is listed. The wait can also fail and leave the list empty, so
  // callers check HasFailure before they use the first room.
  std::vector<InvitationSession> InvitationsOfCasey() {
    std::vector<InvitationSession> rooms;
    RunUntil([&] {
      const auto reply = casey.Game(kGenericRouter, "GetInv", R"("Values":"")");
      rooms = ParseXml<GetInvitationsResponse>(reply.body).actorSessions;
      return !rooms.empty();
    });
    return rooms;
  }
  // Robin and Marlow remain in the match after this, which is why TeeOffWithoutCasey expects two
  // players.
  void CaseyLeavesMatchOfThree() {
    StartMatch(GameType::StrokePlay, "front_9", {"Marlow"});
    CaseyLoads();
    AwaitShotSetup();
    gameId = Game().gameId;
    casey.Game(kGenericRouter, "Quit", R"("Data_String_Reason":"","Filter":"1")");
  }
  void CaseyDeclines() {
    const auto rooms = InvitationsOfCasey();
    // Protects the access to the first room. A failed assertion leaves only this helper, and the
    // test itself runs on.
    ASSERT_FALSE(HasFailure());
    // From here on Casey's requests concern the room of the rematch, so Quit declines the
    // invitation instead of leaving the old match.
    casey.actorSession = rooms[0].id;
    casey.Game(kGenericRouter, "Quit", R"("Data_String_Reason":"Invite.Reason1","Filter":"1")");
  }
  void TeeOffWithoutCasey() {
    // The lobby opens before the game can begin, so the click has to wait until the button is
    // active.
    RunUntil([&] { return Find<GameModeLobbyPanel>()->teeOffButton->IsActiveAndEnabled(); });
    Click("ButtonTeeOff");
    RunUntil([&] { return Game().gameId != gameId; });
    EXPECT_EQ(Game().MultiplayerCount(), 2);
  }
  void ExpectNewGame() {
    AwaitShotSetup();
    EXPECT_NE(Game().gameId, gameId);
    EXPECT_EQ(Game().MultiplayerCount(), 2);
    // Neither of the panels that can lead to the new game may stay open over it.
    EXPECT_FALSE(Find<GameModeLobbyPanel>());
    EXPECT_FALSE(Find<MPVersusPanel>());
  }
  std::string gameId;
};
}  // namespace

TEST_F(Rematches, ForCoinsBeginByThemselves) {
  AskForRematch("100");
  Await<MPVersusPanel>();
  Pass(1);
  Photograph("rematch-coins");
  ExpectNewGame();
  EXPECT_EQ(Game().coinsEntryFee, "100");
}

TEST_F(Rematches, FailedStartRefundsTheStake) {
  const auto purse = [&] { return server.Get(server.Http() + "/control/purse?player=Robin").body; };
  AskForRematch("100");
  // The first change after this reading shows that the stake for the rematch has been taken. The
  // session must not expire earlier, or there would be nothing to refund.
  const std::string before = purse();
  RunUntil([&] { return purse() != before; });
  server.Fault("kind=expireSession");
  Application::SetPaused(true);
  Application::SetPaused(false);
  // Either screen will do, as this test is about the balance.
  RunUntil([&] { return Find<RoomSelectPanel>() || Find<ResumeMPGamePanel>(); });
  EXPECT_EQ(purse(), before);
}

TEST_F(Rematches, WithoutCoinsOpenALobby) {
  AskForRematch("");
  Await<GameModeLobbyPanel>();
  RunUntil([&] { return Find<GameModeLobbyPanel>()->teeOffButton->IsActiveAndEnabled(); });
  Pass(1);
  Photograph("rematch-lobby");
  Click("ButtonTeeOff");
  ExpectNewGame();
}

TEST_F(Rematches, ForCreditsOpenALobbyAndStart) {
  AskForRematchForCredits();
  Await<GameModeLobbyPanel>();
  Pass(1);
  Photograph("rematch-stake");
  RunUntil([&] { return Find<GameModeLobbyPanel>()->teeOffButton->IsActiveAndEnabled(); });
  Pass(1);
  Photograph("rematch-stake-ready");
  Click("ButtonTeeOff");
  ExpectNewGame();
}

// Casey doesn't want another game.
TEST_F(Rematches, SayWhoHasDeclined) {
  StartMatch(GameType::StrokePlay, "front_9");
  CaseyLoads();
  AwaitShotSetup();
  // The fee is changed just before the restart, so that the rematch takes the way for coins
  // although StartMatch was given no fee.
  Game().coinsEntryFee = "100";  // a coin game needs no lobby
  Find<HUDCommand>()->onNotify.Raise(HUDCommand::Notification::Restart);
  const auto rooms = InvitationsOfCasey();
  ASSERT_FALSE(HasFailure());
  RunUntil([&] { return CallsOf("Activate") > 0; });
  // Leaving asks for confirmation. The second ButtonCancel declines it, so Robin keeps waiting and
  // can still receive Casey's answer.
  Click("ButtonCancel");
  RunUntil([&] { return Seen("ButtonConfirm"); });
  Pass(0.5);
  Photograph("rematch-forfeit");
  Click("ButtonCancel");
  casey.actorSession = rooms[0].id;
  // The reason sent here decides the text that Robin reads below.
  casey.Game(kGenericRouter, "Quit", R"("Data_String_Reason":"Invite.Reason1","Filter":"1")");
  RunUntil([&] { return Seen("ButtonRemove"); });
  Pass(1);
  Photograph("rematch-declined");
  EXPECT_EQ(TextOf("declineNameLabel"), "CASEY");
  EXPECT_EQ(TextOf("reasonLabel"), "I have no time right now.");
  Click("ButtonRemove");
  Await<RoomSelectPanel>();
}

TEST_F(Rematches, SayWhoDidNotAnswer) {
  StartMatch(GameType::StrokePlay, "front_9");
  CaseyLoads();
  AwaitShotSetup();
  Game().coinsEntryFee = "100";
  Find<HUDCommand>()->onNotify.Raise(HUDCommand::Notification::Restart);
  RunUntil([&] { return CallsOf("Activate") > 0; });
  while (!HasFailure() && !Seen("ButtonRemove")) Pass(10);
  Pass(1);
  Photograph("rematch-silence");
  // Casey has sent no reason, so the panel must show the text for an invitation that ran out.
  EXPECT_EQ(TextOf("reasonLabel"), StringTable::GetString("multiplayer.invite.TimedOut"));
}

TEST_F(Rematches, EndWhenTheServerClosesThePlaceInTheRoom) {
  StartMatch(GameType::StrokePlay, "front_9");
  CaseyLoads();
  AwaitShotSetup();
  Game().coinsEntryFee = "100";
  Find<HUDCommand>()->onNotify.Raise(HUDCommand::Notification::Restart);
  Await<MPAutoLobbyCommand>();
  // The fault stays in force until it is cleared, which happens only after the lobby has gone, so
  // that the client can't slip back into the room.
  server.Fault("kind=kick&times=0");
  RunUntil([&] { return !Find<MPAutoLobbyCommand>(); });
  server.Post(server.Http() + "/control/clear", "");
  Await<RoomSelectPanel>();
}

// Casey asks for a rematch, and leaves before anybody else has joined.
TEST_F(Rematches, ShowThatTheHostHasLeft) {
  StartMatch(GameType::StrokePlay, "front_9");
  CaseyLoads();
  AwaitShotSetup();
  casey.Game(kGenericRouter, "Quit", R"("Data_String_Reason":"","Filter":"1")");
  CaseyCalls("Rematch");
  const auto rooms = InvitationsOfCasey();
  ASSERT_FALSE(HasFailure());
  // Ordered only after Casey's own Rematch call, which would otherwise be held as well.
  server.Fault("operation=Rematch&kind=hold");
  Find<HUDCommand>()->onNotify.Raise(HUDCommand::Notification::Restart);
  // Casey's call was the first, so the second is Robin's. Its reply is still held, and Casey
  // leaves before Robin can learn which room to enter.
  RunUntil([&] { return CallsOf("Rematch") == 2; });
  casey.actorSession = rooms[0].id;
  casey.Game(kGenericRouter, "Quit", R"("Data_String_Reason":"","Filter":"1")");
  // Robin now receives the answer for a room whose host has already left.
  server.Post(server.Http() + "/control/release", "");
  RunUntil([&] { return Find<ErrorDialogCommand>() != nullptr; });
  Pass(0.5);
  Photograph("rematch-host-left");
  EXPECT_TRUE(Reads("The host has left."));
  CloseDialog();
  Await<RoomSelectPanel>();
}

TEST_F(Rematches, LeadBackToTheMenuWhenTheyFail) {
  // The fault concerns only Rematch, so it can be set before the first match without disturbing
  // its start.
  server.Fault("kind=errorCode&operation=Rematch&value=1");
  AskForRematch("");
  CloseDialog();
  Await<RoomSelectPanel>();  // where other games begin
  EXPECT_FALSE(Find<GameModeLobbyPanel>());
}

TEST_F(Rematches, ForCreditsEndWhenFeesCannotBeLoaded) {
  // The fees fail to load on repeated tries too, so the lobby can't recover and has to close.
  server.Fault("kind=errorCode&operation=GetChallengeValues&value=1&times=0");
  AskForRematchForCredits();
  CloseDialog();
  Await<RoomSelectPanel>();
  EXPECT_FALSE(Find<GameModeLobbyPanel>());
}

// Casey asks first, and then doesn't want to play after all.
TEST_F(Rematches, ContinueWithoutThePlayerWhoDeclines) {
  CaseyLeavesMatchOfThree();
  CaseyCalls("Rematch");
  // Counted after Casey's request but before Robin's, so that a rise means another player has
  // entered the room.
  const int arrivals = CallsOf("Activate");
  Find<HUDCommand>()->onNotify.Raise(HUDCommand::Notification::Restart);
  RunUntil([&] { return CallsOf("Activate") > arrivals; });
  CaseyDeclines();
  server.LetTimePass(11);
  TeeOffWithoutCasey();
}

// The event that Casey has declined arrives before the client has opened the lobby.
TEST_F(Rematches, NoticeADeclineThatArrivesBeforeTheLobbyOpens) {
  CaseyLeavesMatchOfThree();
  const int arrivals = CallsOf("Activate");
  // Only requests with "opn=Activate&" take two seconds longer, and none is lost. The "&" ends the
  // name, so that longer names aren't slowed down. Casey's decline can thus overtake the reply
  // that opens Robin's lobby.
  WebTransfer::SetLine([](const std::string& url) {
    return WebTransfer::Trip{.delay = url.find("opn=Activate&") != url.npos ? 2.0 : 0, .isLost = false};
  });
  Find<HUDCommand>()->onNotify.Raise(HUDCommand::Notification::Restart);
  RunUntil([&] {
    // Fetches events at each step of the wait, instead of leaving the moment to the client's own
    // rhythm.
    PollGameServerEventsCommand::PollEventsImmediately();
    return CallsOf("Activate") > arrivals;
  });
  CaseyDeclines();
  // The early decline must not be lost: if the lobby still waited for Casey, the button would stay
  // inactive.
  TeeOffWithoutCasey();
}
