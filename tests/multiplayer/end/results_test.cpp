#include <gmock/gmock.h>

#include "engine/object/World.h"
#include "multiplayer/end/MPEndGameResult.h"
#include "net/transport/ClientSession.h"
#include "state/game/GameSession.h"

using testing::ElementsAre;
using testing::IsEmpty;

TEST(EndGameResult, WinnersFollowTheServersVerdict) {
  World world;
  using Row = MPEndGameResult::Row;
  using Names = std::vector<std::string>;
  const auto names = [](const MPEndGameResult::Rows& rows) {
    Names all;
    for (const auto* row : rows) all.push_back(!row ? "nobody" : row->userId.empty() ? row->teamId : row->userId);
    return all;
  };
  const std::vector<Row> strokes = {{1, "ann", "", "72"}, {2, "bob", "", "72"}, {3, "cat", "", "74"}};
  const std::vector<Row> skins = {{1, "ann", "", "", 3}, {2, "bob", "", "", 3}, {3, "cat", "", "", 10}};
  const std::vector<Row> teams = {{0, "", "Green", "1"}, {0, "", "Gold", "3"}};
  const struct {
    const char* what;
    int winner;
    std::vector<Row> rows;
    Names winners, losers;
    bool forCoins = false;
  } cases[] = {
      {"equal scores tie", 2, strokes, {"bob", "ann"}, {"cat"}},
      {"equal scores for coins", 2, strokes, {"bob"}, {"ann", "cat"}, true},
      {"skins with a winner from the server", 1, skins, {"ann"}, {"bob", "cat"}},
      {"skins without a winner from the server", -1, skins, {"cat"}, {"ann", "bob"}},
      {"level skins", -1, {skins[0], skins[1]}, {"ann", "bob"}, {}},
      {"a row without skins", -1, {skins[0], strokes[2]}, {"nobody"}, {"ann", "cat"}},
      {"a team", 2, teams, {"Gold"}, {"Green"}},
      {"an unknown winner", 9, strokes, {"nobody"}, {"ann", "bob", "cat"}},
  };
  for (const auto& one : cases) {
    SCOPED_TRACE(one.what);
    ClientSession::Instance().activeGameSession = std::make_shared<GameSession>();
    if (one.forCoins) ClientSession::Instance().activeGameSession->coinsEntryFee = "250";
    MPEndGameResult result;
    result.gameEndResult = {.winnerActorNum = one.winner, .results = one.rows};
    EXPECT_EQ(names(result.GetWinnersResult()), one.winners);
    EXPECT_EQ(names(result.GetLosersResult()), one.losers);
  }
  MPEndGameResult nothing;
  EXPECT_THAT(names(nothing.GetLosersResult()), IsEmpty());
}

TEST(EndGameResult, AChallengeNamesItsWinnersAndTheirCoins) {
  World world;
  MPEndGameResult result;
  result.gameEndResult = {.winnerActorNum = 2, .results = {{1, "ann", "", "5"}, {2, "bob", "", "4"}}};
  result.headToHeadResult.coinsWon = 500;
  EXPECT_EQ(result.GetCoinsWon("bob"), 500);
  EXPECT_EQ(result.GetCoinsWon("ann"), 0);

  result.headToHeadResult.winnersArray = {{"ann"}};
  EXPECT_EQ(result.GetCoinsWon("ann"), 500);
  EXPECT_THAT(result.GetLosersResult(), ElementsAre(result.FindPlayerResult("bob")));

  result.headToHeadResult.winnersArray = {{"ann"}, {"bob"}};
  result.headToHeadResult.coinsWonArray = {{"ann", 250}};
  EXPECT_TRUE(result.GetIsTieGame());
  EXPECT_THAT(result.GetLosersResult(), IsEmpty());
  EXPECT_EQ(result.GetCoinsWon("ann"), 250);
  EXPECT_EQ(result.GetCoinsWon("bob"), 0);
}
