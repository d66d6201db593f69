/*
 * Plays one match between two real client processes on the same server, one of which is replaced
 * by a new process during the match. The first test is Robin's and starts the second, disabled one
 * as Alex through OtherClient. Both finally compare their own totals with the server's.
 */
#include <unistd.h>

#include "events/EventDeepLinks.h"
#include "localserver/OtherClient.h"
#include "menu/TopHomeMenuPanel.h"
#include "menu/TopMainMenuCommand.h"
#include "multiplayer/end/MPEndGameResult.h"
#include "multiplayer/game/LiveMatchTest.h"
#include "multiplayer/game/PlayMpGameCommand.h"
#include "multiplayer/game/PlayRemoteShotCommand.h"
#include "net/transport/ClientSession.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"

namespace {
struct TwoClients : LiveMatchTest {
  TwoClients() { UseRealClock(); }  // which both clients share
  void SearchForOpponent() {
    const auto link = std::make_shared<CoinRoomDeepLink>();
    link->roomIndex = 0;
    Find<TopMainMenuCommand>()->DispatchDeepLink(link);
  }
  void ExpectScoresOfServer() {
    // The server sends scores as strings, so the totals are converted before they are compared.
    const auto& rows = ClientSession::Instance().multiplayerGameResults->gameEndResult.results;
    ASSERT_EQ(rows.size(), 2u);
    for (const auto& row : rows) {
      EXPECT_EQ(row.score, std::to_string(GameLogic::PlayerGameSessionForPlayer(row.userId).totalScore));
    }
  }
};
}  // namespace

TEST_F(TwoClients, FinishTheMatchAfterOneClientRestarts) {
  // Without bots, the search can only pair Robin with Alex.
  server.Post(server.Http() + "/control/bots?mood=off", "");
  GoHome();
  OptionsLogic::Options().holeInfoEnabled.Set(false);
  std::optional<OtherClient> alex(std::in_place, server, "TwoClients.DISABLED_Alex");
  // Robin hasn't searched yet, so this call shows that Alex is already looking for an opponent.
  RunUntil([&] { return CallsOf("OpenGame") > 0; });
  SearchForOpponent();
  Await<PlayRemoteShotCommand>();
  const std::string gameId = Game().gameId;

  // emplace destroys the first OtherClient before it creates the second, so the two never run side
  // by side.
  alex.emplace(server, "TwoClients.DISABLED_Alex");
  PlayToEnd("end=cup");
  EXPECT_EQ(Game().gameId, gameId);
  ExpectScoresOfServer();
  RunUntil([&] { return alex->HasEnded(); });
  EXPECT_TRUE(alex->HasSucceeded());
}

// Waits on the tee until the process is killed. The next process plays.
TEST_F(TwoClients, DISABLED_Alex) {
  if (!std::getenv("RUNNING_SERVER")) GTEST_SKIP() << "plays only against the other client";
  StartClient("Alex", "larkclub5");
  // The first screen tells the two processes apart: home means a fresh start, a running game means
  // that this one has to finish it.
  RunUntil([&] { return Find<TopHomeMenuPanel>() || Find<PlayMpGameCommand>(); });
  OptionsLogic::Options().holeInfoEnabled.Set(false);
  if (Find<TopHomeMenuPanel>()) {
    SearchForOpponent();
    // A process whose parent has died gets a new parent, so a changed id ends the wait and leaves
    // no orphan behind.
    RunUntil([parent = getppid()] { return getppid() != parent; });
    return;
  }
  PlayTurn("feet=100");
  PlayToEnd("end=cup");
  ExpectScoresOfServer();
}
