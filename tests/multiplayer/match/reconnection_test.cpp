#include "menu/TopHomeMenuPanel.h"
#include "multiplayer/game/LiveMatchTest.h"
#include "multiplayer/game/PlayMpGameCommand.h"
#include "multiplayer/game/PlayRemoteShotCommand.h"
#include "multiplayer/match/panels/GameModeReconnectionPanel.h"
#include "multiplayer/saved/ResumeMPGamePanel.h"
#include "net/api/multiplayer/GetSavedMpGameRequest.h"
#include "net/api/social/GetInvitationsRequest.h"
#include "play/shot/ShotParameters.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/Player.h"

namespace {
struct Reconnection : LiveMatchTest {
  // As Casey's client does it, up to the wait for Robin.
  void CaseyComesBack() {
    const auto saved =
        ParseXml<SavedGameResponse<SavedMultiplayerGame>>(casey.Game(kGameServer, "GetSavedMpGame", "").body).game;
    ASSERT_TRUE(saved);
    casey.Game(kGenericRouter, "Quit", R"("Data_String_Reason":"","Filter":"1")");
    casey.Game(kGameServer, "WaitForOpponent", R"("IsResumeScreen":"0","Name":")" + saved->gameName + '"');
    const auto rooms =
        ParseXml<GetInvitationsResponse>(casey.Game(kGenericRouter, "GetInv", R"("Values":"")").body).actorSessions;
    ASSERT_EQ(rooms.size(), 1U);
    casey.actorSession = rooms[0].id;
    EXPECT_EQ(AttributeOf(casey.Game(kGenericRouter, "Activate", R"("Values":"")"), "ERR"), "0");
  }
};
}  // namespace

TEST_F(Reconnection, ShowsWhoIsWaitedForAndHowLong) {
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
  CaseyComesBack();
  Await<PlayMpGameCommand>();
  EXPECT_EQ(Game().gameId, gameId);
  RunUntil([&] { return !Find<GameModeReconnectionPanel>(); });
}

TEST_F(Reconnection, TellsHowTheGameHasEndedMeanwhile) {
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
  KillClientAndStartAgain();
  Await<ResumeMPGamePanel>();
  Pass(1);
  Photograph("reconnection-over");
  EXPECT_EQ(TextOf("disconnectLabel"), "This game is over. You have won!");
  Click("ButtonClose");
  Await<TopHomeMenuPanel>();
}

TEST_F(Reconnection, GoesOnWithoutWhoStaysAway) {
  StartMatch(GameType::StrokePlay, "front_9", {"Marlow", "Pia"});
  KillClientAndStartAgain();
  Await<GameModeReconnectionPanel>();
  RunUntil([&] { return Find<GameModeReconnectionPanel>()->HasOpponents(); });
  Pass(1);
  Photograph("reconnection-four");
  server.LetTimePass(121);
  AwaitShotSetup();
  for (const auto& session : Game().playerGameSessions) {
    EXPECT_EQ(session->isForfeited, session->player->username == "Casey") << session->player->username;
  }
}

TEST_F(Reconnection, BringsTeamsBackToTheirBall) {
  StartAlternateShot("front_9");
  AwaitShotSetup();
  for (const char* order : {"feet=60", "feet=150", "feet=20"}) server.OrderShot(order);  // the others catch up
  PlayTurn("feet=10");
  KillClientAndStartAgain();
  AwaitShotSetup();
  EXPECT_TRUE(Game().IsTeamGame());
  EXPECT_EQ(Game().MultiplayerCount(), 4);
  EXPECT_EQ(TextOf("holeNumber"), "1");
  EXPECT_LT(Shot().distanceToPin, 60) << "the partner has played on";
}
