#include <csignal>
#include <spawn.h>
#include <sstream>
#include <sys/wait.h>
#include <unistd.h>

#include "events/EventDeepLinks.h"
#include "menu/TopHomeMenuPanel.h"
#include "multiplayer/end/MPEndGameResult.h"
#include "multiplayer/game/LiveMatchTest.h"
#include "multiplayer/game/PlayMpGameCommand.h"
#include "multiplayer/game/PlayRemoteShotCommand.h"
#include "net/transport/ClientSession.h"
#include "state/options/OptionsLogic.h"

namespace {
// Alex's client: this program once more, with the test that plays for Alex.
class OtherClient {
 public:
  explicit OtherClient(const LocalServer& server) {
    std::ostringstream address;
    address << "RUNNING_SERVER=" << server.Http() << ' ' << server.Https() << ' ' << server.Authority();
    std::string running = address.str();
    std::vector<char*> variables{running.data()};
    for (char** one = environ; *one; ++one) {
      const bool isShard = std::string_view(*one).starts_with("GTEST_");  // that of this test, which isn't Alex's
      if (!isShard) variables.push_back(*one);
    }
    variables.push_back(nullptr);
    const char* arguments[] = {"tests", "--gtest_filter=TwoClients.DISABLED_Alex", "--gtest_also_run_disabled_tests",
                               "--gtest_brief=1", nullptr};
    if (posix_spawn(&process, "/proc/self/exe", nullptr, nullptr, const_cast<char**>(arguments), variables.data())) {
      throw std::runtime_error("the other client did not start");
    }
  }
  ~OtherClient() {
    if (HasEnded()) return;
    kill(process, SIGKILL);
    waitpid(process, nullptr, 0);
  }
  bool HasEnded() {
    if (!status && waitpid(process, &ended, WNOHANG) == process) status = ended;
    return status.has_value();
  }
  bool HasSucceeded() { return HasEnded() && *status == 0; }

 private:
  pid_t process = -1;
  int ended = 0;
  std::optional<int> status;
};

struct TwoClients : LiveMatchTest {
  void SearchForOpponent() {
    const auto link = std::make_shared<CoinRoomDeepLink>();
    link->roomIndex = 0;
    Find<TopMainMenuCommand>()->DispatchDeepLink(link);
  }
  void ExpectScoresOfServer() {
    const auto& rows = ClientSession::Instance().multiplayerGameResults->gameEndResult.results;
    ASSERT_EQ(rows.size(), 2u);
    for (const auto& row : rows) {
      EXPECT_EQ(row.score, std::to_string(GameLogic::PlayerGameSessionForPlayer(row.userId).totalScore));
    }
  }
};
}  // namespace

TEST_F(TwoClients, PlayOnAfterOneWasKilled) {
  server.Post(server.Http() + "/control/company?mood=off", "");
  GoHome();
  OptionsLogic::Options().holeInfoEnabled.Set(false);
  std::optional<OtherClient> alex(std::in_place, server);
  RunUntil([&] { return CallsOf("OpenGame") > 0; });
  SearchForOpponent();
  Await<PlayRemoteShotCommand>();
  const std::string gameId = Game().gameId;

  alex.emplace(server);
  PlayToEnd("end=cup");
  EXPECT_EQ(Game().gameId, gameId);
  ExpectScoresOfServer();
  RunUntil([&] { return alex->HasEnded(); });
  EXPECT_TRUE(alex->HasSucceeded());
}

// Waits on the tee until this client is killed, and plays once it has come back.
TEST_F(TwoClients, DISABLED_Alex) {
  if (!std::getenv("RUNNING_SERVER")) GTEST_SKIP() << "plays only against the other client";
  StartClient("Alex", "larkclub5");
  RunUntil([&] { return Find<TopHomeMenuPanel>() || Find<PlayMpGameCommand>(); });
  OptionsLogic::Options().holeInfoEnabled.Set(false);
  if (Find<TopHomeMenuPanel>()) {
    SearchForOpponent();
    RunUntil([parent = getppid()] { return getppid() != parent; });
    return;
  }
  PlayTurn("feet=100");
  PlayToEnd("end=cup");
  ExpectScoresOfServer();
}
