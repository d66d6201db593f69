/*
 * Checks the rules behind the HUD's texts, symbols and statistics by calling them directly, with
 * no panel drawn. HudRules gives each test a new GameSession with one player, robin, and enters
 * both in ClientSession::Instance(). Functions without a game argument, such as
 * WithdrawQuestion::OfActiveGame, depend on that shared state, so a test steers them by changing
 * the game's fields. Several tests change the same game step by step, and their later checks rely
 * on what the earlier steps left behind.
 */
#include <gtest/gtest.h>

#include "core/strings/StringTable.h"
#include "core/terms/TournamentEnums.h"
#include "engine/data/SmoothNoise.h"
#include "engine/object/World.h"
#include "multiplayer/end/MPEndGameResult.h"
#include "net/api/game/GetStatsInGameRequest.h"
#include "net/transport/ClientSession.h"
#include "play/hud/HUDFigures.h"
#include "play/hud/WithdrawQuestion.h"
#include "play/hud/end/SaveAccountReminder.h"
#include "play/hud/scorecard/StrokePlayScoreBox.h"
#include "play/hud/stats/ScoreTrackers.h"
#include "play/hud/stats/StatisticsPages.h"
#include "play/hud/stats/StatsLogic.h"
#include "play/hud/stats/StrokePlayEntry.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "state/player/StatLogic.h"

namespace {
// A game without a scene or a server.
struct HudRules : testing::Test {
  World world;
  std::shared_ptr<GameSession> game = std::make_shared<GameSession>();

  // English is set first because some tests expect literal English texts. The active session is
  // set before ActivePlayer() is asked for the player.
  HudRules() {
    StringTable::SetLanguageByCode("en");
    ClientSession::Instance().activeGameSession = game;
    game->activePlayerGameSession = Join("robin");
    ClientSession::Instance().activePlayer = game->ActivePlayer();
  }
  // Adds a player to the game without making them the active one. The result shares ownership with
  // the list entry, so it stays valid when the list grows.
  std::shared_ptr<PlayerGameSession> Join(const std::string& userId) {
    const auto player = std::make_shared<Player>();
    player->userId = userId;
    return game->playerGameSessions.emplace_back(std::make_shared<PlayerGameSession>(player));
  }
};
}  // namespace

TEST_F(HudRules, ScoreIsShownRelativeToPar) {
  // In stroke play the strokes against par decide and the total is ignored: 3 with a total of 15
  // gives "+3". In a skill challenge it is the other way round: a total of 1234 gives "+12.34"
  // whatever the strokes are.
  const struct {
    GameType type;
    int strokes, total;
    const char* text;
  } cases[] = {{GameType::StrokePlay, 0, 12, "E"},     {GameType::StrokePlay, -2, 10, "-2"},
               {GameType::StrokePlay, 3, 15, "+3"},    {GameType::SkillChallenge, 0, 0, "0"},
               {GameType::SkillChallenge, -3, 0, "0"}, {GameType::SkillChallenge, 7, 1234, "+12.34"},
               {GameType::PracticePutting, 2, 5, ""},  {GameType::WinnersCircle, 0, 0, ""}};
  for (const auto& [type, strokes, total, text] : cases) {
    const auto [sign, value] = HUDFigures::ScoreOf(type, strokes, total);
    EXPECT_EQ(sign + value, text) << NameOf(type) << " " << strokes;
  }
}

TEST_F(HudRules, WindIsARangeUnlessTheGustsAreStronger) {
  // The second number is the gust, taken off and added on: 10 and 2 give "8-12". With 3 and 5 the
  // lower end would be -2, so only the 3 is shown. The venue text keeps its range and stops at
  // zero instead: 2 and 2.4 give "0-4".
  EXPECT_EQ(HUDFigures::WindSpeedText(10, 2), "8-12");
  EXPECT_EQ(HUDFigures::WindSpeedText(7, 0), "7-7");
  EXPECT_EQ(HUDFigures::WindSpeedText(3, 5), "3");
  EXPECT_EQ(HUDFigures::VenueWindSpeedText(2.5F, 0), "2-2");
  EXPECT_EQ(HUDFigures::VenueWindSpeedText(2, 2.4F), "0-4");
}

TEST_F(HudRules, WindArrowMovesSmoothly) {
  // The extremes start at the wrong ends, so the samples pull them apart. Checking them afterwards
  // matters because a constant would pass the smoothness check in the loop.
  float least = 1, most = 0, before = PerlinNoise(0, 0);
  for (float time = 0; time < 30; time += 1.0F / 60) {
    const float now = PerlinNoise(time, 0);
    ASSERT_LT(std::abs(now - before), 0.05F) << time;
    least = std::min(least, now);
    most = std::max(most, now);
    before = now;
  }
  EXPECT_LT(least, 0.35F);
  EXPECT_GT(most, 0.65F);
}

TEST_F(HudRules, WithdrawQuestionDependsOnTheGame) {
  const auto asks = [](const char* body, const char* confirm) {
    const WithdrawQuestion question = WithdrawQuestion::OfActiveGame();
    return question.body == StringTable::GetString(body) && question.confirm == StringTable::GetString(confirm);
  };
  // Each step keeps the fields set before it, which shows which rule wins. With only robin in the
  // game, leaving ends it and nobody else is affected.
  EXPECT_TRUE(asks("WithdrawMessageUnlimitedTourney", "WithdrawEndGame"));
  Join("juno");
  EXPECT_TRUE(asks("WithdrawMessageMP", "WithdrawConfirm"));
  game->gameType = GameType::AlternateShot;
  EXPECT_TRUE(asks("WithdrawMessageTeam", "WithdrawConfirm")) << "the partner loses, too";
  game->gameType = GameType::StrokePlay;
  game->coinsEntryFee = "100";
  EXPECT_TRUE(asks("ForfeitMessageCoins", "WithdrawConfirm"));
  EXPECT_TRUE(WithdrawQuestion::OfActiveGame().namesTheStake);
  // The entry fee is still "100" here, so this also shows that a tournament takes precedence over
  // coins.
  game->tournamentId = "cup";
  EXPECT_TRUE(asks("WithdrawMessageTourney", "WithdrawConfirm"));
  game->tournamentRoundType = TournamentRoundType::Unlimited;
  EXPECT_TRUE(asks("WithdrawMessageUnlimitedTourney", "WithdrawEndGame"));
}

TEST_F(HudRules, OnlyScoresNearParHaveASymbol) {
  using enum ScoreSymbol;
  // The score runs from 2 to 8 on a par 5: 3 is an eagle, 5 is par and has no symbol, 7 is a
  // double bogey. The None at either end marks where the symbols stop.
  int score = 2;
  for (const ScoreSymbol symbol : {None, Eagle, Birdie, None, Bogey, DoubleBogey, None})
    EXPECT_EQ(SymbolOf(score++, 5), symbol);
}

TEST_F(HudRules, ScoresAreSplitIntoFrontAndBackNine) {
  const struct {
    StrokePlayType type;
    // The type decides which half a hole belongs to, not just its index: the nine holes of Back9
    // put 9 * 4 = 36 on the back, and ten holes of Front9 leave all 40 on the front.
    int holes, frontPar, backPar;
  } cases[] = {
      {StrokePlayType::Full18, 18, 36, 36}, {StrokePlayType::Back9, 9, 0, 36}, {StrokePlayType::Front9, 10, 40, 0}};
  for (const auto& [type, holes, frontPar, backPar] : cases) {
    StrokePlayScoreTracker tracker(type);
    PlayerHoleSession played;
    played.score = 5;
    played.puttCount = 2;
    played.hitFairway = true;
    // Only the first three holes have been played, giving a score of 15 and 6 putts. Par and
    // distance count for unplayed holes too, so ten holes total 40 and 1000.
    for (int hole = 0; hole < holes; ++hole)
      tracker.ScorePlayerHoleSession(hole < 3 ? played : PlayerHoleSession(), 4, 100);
    EXPECT_EQ(tracker.front.par, frontPar);
    EXPECT_EQ(tracker.back.par, backPar);
    EXPECT_EQ(tracker.Total(), (StrokePlayScoreTracker::Sums{
                                   .distance = 100 * holes, .fairways = 3, .score = 15, .par = 4 * holes, .putts = 6}));
  }
}

TEST_F(HudRules, StatsFormatDependsOnTheNumberOfPlayers) {
  StrokePlayStats stats;
  stats.greenInRegulation = 0.5F;
  stats.averageApproachDistance = 30;
  const auto alone = LinesOf(StatsPage::Approach, StatsLayout::OnePlayer, stats, 0);
  const auto together = LinesOf(StatsPage::Approach, StatsLayout::TwoPlayers, stats, 0);
  // The same 30 reads 10.00 for one player, a third of it, but 30.00 for two. The prefix ends in a
  // space, so the unit after it is left open.
  EXPECT_TRUE(alone[0].amount.starts_with("10.00 ")) << alone[0].amount;
  EXPECT_TRUE(together[0].amount.starts_with("30.00 ")) << together[0].amount;
  EXPECT_EQ(alone[1].amount, "50.00 %");
  EXPECT_EQ(together[1].amount, "50%");
}

TEST_F(HudRules, LiesAndGroupsOfHolesHaveTheirNames) {
  EXPECT_EQ(StatsLogic::LieLabel("Rough"), "Light rough");
  EXPECT_EQ(StatsLogic::LieLabel("HeavyRough"), "Deep rough");
  // The lookup is case-sensitive, and a lie it doesn't know comes back unchanged as its own label.
  EXPECT_EQ(StatsLogic::LieLabel("rough"), "rough");
  EXPECT_EQ(StatsLogic::LieColor("water"), StatsLogic::LieColor(""));
  EXPECT_NE(StatsLogic::LieColor("Water"), StatsLogic::LieColor(""));
  EXPECT_EQ(StrokePlayEntry::DisplayString(StrokePlayType::Random1), "1 random hole");
  EXPECT_EQ(StrokePlayEntry::DisplayString(StrokePlayType::Hole1), StringTable::GetString("NA"));
  EXPECT_EQ(StrokePlayEntry::ServerString(StrokePlayType::Hole1), "full_18");
}

TEST_F(HudRules, ForfeitIsDetectedOnlyInTheFirstTwoResults) {
  auto& results = ClientSession::Instance().multiplayerGameResults->gameEndResult.results;
  EXPECT_FALSE(StatsLogic::HasAnyPlayerForfeitted());
  results.resize(3);
  // The third result is marked first, to show that it is ignored, before the second one is marked
  // and counts.
  results[2].score = "NE";
  EXPECT_FALSE(StatsLogic::HasAnyPlayerForfeitted());
  results[1].score = "NE";
  EXPECT_TRUE(StatsLogic::HasAnyPlayerForfeitted());
}

TEST_F(HudRules, StatisticsReachTheirPlayersAndTheGame) {
  std::vector<PlayerStats> stats(3);
  // Entries are matched by user id and not by position: the 9 birdies of the stranger, who is not
  // in the game, must not end up with robin. The last entry names no player but carries the skins
  // for the game.
  stats[0].ravorerUserId = "stranger";
  stats[0].birdies = 9;
  stats[1].ravorerUserId = "robin";
  stats[1].currentScore = 35;
  stats[1].birdies = 2;
  stats[2].skinsCarriedOver = 4;
  PlayerGameSession& robin = *game->activePlayerGameSession;

  // Match play has to come first. After the skins run, the 35 and the 4 would already be in place
  // and the zero checks would fail.
  game->gameType = GameType::MatchPlay;
  StatLogic::UpdateEndGameSessionStats(*game, stats);
  EXPECT_EQ(robin.strokePlayStats.birdies, 2);
  EXPECT_EQ(robin.totalScore, 0) << "a match counts holes";
  EXPECT_EQ(game->skinsCarriedOver, 0);

  game->gameType = GameType::Skins;
  StatLogic::UpdateEndGameSessionStats(*game, stats);
  EXPECT_EQ(robin.totalScore, 35);
  EXPECT_EQ(game->skinsCarriedOver, 4);
}

TEST_F(HudRules, SaveAccountReminderAppearsAtSomeLevels) {
  std::vector<int> levels;
  for (int level = 1; level < 20; ++level) {
    if (SaveAccountReminder::IsDueAtLevel(level)) levels.push_back(level);
  }
  // That is each third level from 4 on, except for 10.
  EXPECT_EQ(levels, (std::vector{4, 7, 13, 16, 19}));
}
