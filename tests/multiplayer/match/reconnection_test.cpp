/*
 * Breaks off running matches and checks how they are resumed, or what the player is told when they
 * can't be. KillClientAndStartAgain interrupts Robin's client, while a new sign-in of a raw client
 * makes that player the one who is away. ComeBack then sends the requests with which such a player
 * returns, so that the reconnection panel can close and play can go on. Other tests let time pass
 * or the match end instead, and check what remains on the screen.
 */
#include "menu/TopHomeMenuPanel.h"
#include "multiplayer/end/GameModeWinnerPanel.h"
#include "multiplayer/game/LiveMatchTest.h"
#include "multiplayer/game/PlayMpGameCommand.h"
#include "multiplayer/game/PlayRemoteShotCommand.h"
#include "multiplayer/match/panels/GameModeReconnectionPanel.h"
#include "multiplayer/saved/ResumeMPGamePanel.h"
#include "net/LostLine.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/api/multiplayer/GetSavedMpGameRequest.h"
#include "net/api/social/GetInvitationsRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/ClientSession.h"
#include "play/shot/ShotParameters.h"
#include "social/chat/SendChatLinesCommand.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/Player.h"

namespace {
struct Reconnection : LiveMatchTest {
  // The client must have a saved game on the server, because the value is taken out of the reply
  // without asking whether there is one.
  static SavedMultiplayerGame SavedGameOf(RawClient& client) {
    const std::string reply = client.Game(kGameServer, "GetSavedMpGame", "").body;
    return ParseXml<SavedGameResponse<SavedMultiplayerGame>>(reply).game.value();
  }
  // Sends a client's requests for resuming, up to the wait for the other players.
  static void ComeBack(RawClient& client) {
    const auto saved = SavedGameOf(client);
    // The order matters: the old place is given up, the client announces that it waits under the
    // name of the saved game, and then exactly one room must be listed for it.
    client.Game(kGenericRouter, "Quit", R"("Data_String_Reason":"","Filter":"1")");
    client.Game(kGameServer, "WaitForOpponent", R"("IsResumeScreen":"0","Name":")" + saved.gameName + '"');
    const auto rooms =
        ParseXml<GetInvitationsResponse>(client.Game(kGenericRouter, "GetInv", R"("Values":"")").body).actorSessions;
    ASSERT_EQ(rooms.size(), 1U);
    // Activate applies to the client's current actor session, so the room has to be set first.
    client.actorSession = rooms[0].id;
    EXPECT_EQ(AttributeOf(client.Game(kGenericRouter, "Activate", R"("Values":"")"), "ERR"), "0");
  }
};
}  // namespace

TEST_F(Reconnection, WaitsForTheOpponentAndResumesTheMatch) {
  StartMatch();
  CaseyLoads();
  AwaitShotSetup();
  const std::string gameId = Game().gameId;
  KillClientAndStartAgain();
  Await<GameModeReconnectionPanel>();
  RunUntil([&] { return Find<GameModeReconnectionPanel>()->HasOpponents(); });
  Pass(1);
  Photograph("reconnection-waiting");
  EXPECT_FALSE(Reads("Loses the game")) << "Casey has never left";
  ComeBack(casey);
  Await<PlayMpGameCommand>();
  // The same id shows that the old match goes on and that no new one was made.
  EXPECT_EQ(Game().gameId, gameId);
  RunUntil([&] { return !Find<GameModeReconnectionPanel>(); });
}

// Closing the error message of a failed request never gives up the match.
TEST_F(Reconnection, IsGivenUpOnlyAfterAQuestion) {
  // Going back from the error message leads to a question. ButtonCancel stays with the match and
  // the request is tried again, ButtonConfirm gives the match up.
  const auto answer = [&](const char* button) {
    Await<ErrorDialogCommand>();
    PressBack();
    Click(button);
  };
  const auto stay = [&] { answer("ButtonCancel"); };
  const auto refuse = [&](const std::string& call) { server.Fault("kind=errorCode&value=7&operation=" + call); };
  StartMatch();
  CaseyLoads();
  AwaitShotSetup();
  const std::string gameId = Game().gameId;
  // Quit is refused too, but it is missing from the list below, because its failure should bring
  // up no message.
  refuse("Quit");
  const char* calls[] = {"GetSavedMpGame", "GetInv", "WaitForOpponent", "Activate"};
  for (const char* call : calls) refuse(call);
  // Casey's new sign-in interrupts the match. Each of the four listed calls then fails once, so
  // the message has to be answered four times before the resuming succeeds.
  casey.SignIn("Casey", "first9");
  for (std::size_t i = 0; i < std::size(calls); ++i) stay();
  // The same failure is now met while the client starts, instead of during a running match.
  refuse("GetSavedMpGame");
  KillClientAndStartAgain();
  stay();
  Await<GameModeReconnectionPanel>();
  ComeBack(casey);
  Await<PlayMpGameCommand>();
  EXPECT_EQ(Game().gameId, gameId);

  // Only the confirmed question leads out of the match, by way of the resume panel to the home
  // screen.
  refuse("GetSavedMpGame");
  KillClientAndStartAgain();
  answer("ButtonConfirm");
  Await<ResumeMPGamePanel>();
  Click("ButtonClose");
  Await<TopHomeMenuPanel>();
}

TEST_F(Reconnection, TellsWhoHasWonMeanwhile) {
  StartMatch();
  CaseyLoads();
  AwaitShotSetup();
  server.Fault("kind=errorCode&value=7&operation=GetInv");
  casey.SignIn("Casey", "first9");
  Await<ErrorDialogCommand>();
  {
    // The line is lost just for this block, while Casey ends the match. The client therefore hears
    // nothing of it, and has to find out when it tries to resume.
    const LostLine forTheNews;
    casey.Game(kGameServer, "DeleteSavedGame",
               R"("GameStateId":")" + SavedGameOf(casey).id + R"(","ReturnResult":"0")");
    PressBack();
  }
  Click("ButtonCancel");
  Await<GameModeWinnerPanel>();
}

TEST_F(Reconnection, CountsDownOnlyForDisconnectedPlayers) {
  const auto setup = New<GameSetupRequest>();
  setup->courseId = "LARK";
  setup->holes = "front_9";
  setup->gameType = GameType::StrokePlay;
  const std::string room = OpenRoom(*setup);
  RawClient alex{server};
  const auto signIn = [&] {
    casey.SignIn("Casey", "first9");
    alex.SignIn("Alex", "larkclub5");
  };
  signIn();
  EnterRoom(casey, room);
  // The room is taken from the last arrival, when both guests are in it.
  ClientSession::Instance().activeRavorerGame = EnterRoom(alex, room);
  Begin(setup);
  Await<PlayMpGameCommand>();
  Pass(1);

  signIn();  // as if both had restarted their clients
  SendChatLinesCommand::Send("Still there?");
  // The label appears once for each player who is away: twice with Casey and Alex gone, once after
  // Casey's return, and the panel closes after Alex's.
  RunUntil([&] { return CountOf("Loses the game") == 2; });
  EXPECT_FALSE(Find<ErrorDialogCommand>()) << "the match should be resumed without an error";
  Photograph("reconnection-two-away");
  ComeBack(casey);
  RunUntil([&] { return CountOf("Loses the game") < 2; });
  Pass(1);
  Photograph("reconnection-one-away");
  EXPECT_EQ(CountOf("Loses the game"), 1);
  ComeBack(alex);
  RunUntil([&] { return !Find<GameModeReconnectionPanel>(); });
}

TEST_F(Reconnection, TellsHowTheGameHasEndedMeanwhile) {
  // With a single hole the match can be decided quickly: Robin needs one shot, Casey two, the
  // first of which ends five feet away.
  StartMatch(GameType::StrokePlay, "hole_1");
  CaseyLoads();
  PlayTurn("end=cup");
  CaseyLoads();
  Await<PlayRemoteShotCommand>();
  CaseyHits("feet=5");
  CaseyLoads();
  RunUntil([&] { return !Find<PlayRemoteShotCommand>(); });
  CaseyLoads();
  Await<PlayRemoteShotCommand>();
  CaseyHits("end=cup");
  // The client is stopped right after Casey's last shot, before it has shown the end, so the
  // result must come from the server.
  KillClientAndStartAgain();
  Await<ResumeMPGamePanel>();
  Pass(1);
  Photograph("reconnection-over");
  EXPECT_EQ(TextOf("disconnectLabel"), "This game is over. You have won!");
  Click("ButtonClose");
  Await<TopHomeMenuPanel>();
}

TEST_F(Reconnection, ContinuesWithoutPlayersWhoDoNotReturn) {
  StartMatch(GameType::StrokePlay, "front_9", {"Marlow", "Pia"});
  KillClientAndStartAgain();
  Await<GameModeReconnectionPanel>();
  RunUntil([&] { return Find<GameModeReconnectionPanel>()->HasOpponents(); });
  Pass(1);
  Photograph("reconnection-four");
  // Casey doesn't come back in this time, and the match must go on without waiting any longer.
  server.LetTimePass(121);
  AwaitShotSetup();
  // The comparison works both ways: Casey must have forfeited, and nobody else may have.
  for (const auto& session : Game().playerGameSessions) {
    EXPECT_EQ(session->isForfeited, session->player->username == "Casey") << session->player->username;
  }
}

TEST_F(Reconnection, RestoresAnAlternateShotGame) {
  StartAlternateShot("front_9");
  AwaitShotSetup();
  // Three shots are ordered ahead of Robin's turn, because the other three players hit without any
  // further help from the test.
  for (const char* order : {"feet=60", "feet=150", "feet=20"}) server.OrderShot(order);  // where the next shots end
  PlayTurn("feet=10");
  KillClientAndStartAgain();
  AwaitShotSetup();
  EXPECT_TRUE(Game().IsTeamGame());
  EXPECT_EQ(Game().MultiplayerCount(), 4);
  EXPECT_EQ(TextOf("holeNumber"), "1");
  EXPECT_LT(Shot().distanceToPin, 60) << "the partner has played on";
}
