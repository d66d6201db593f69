/*
 * Plays made-up rounds and checks what they leave in a player's career: averages, records,
 * achievements, goals, tiers and tournament wins. Hole builds a finished scorecard, and Play feeds
 * such cards through CountFeats one at a time before AddToCareer takes the whole round. The other
 * helpers read the results back from the statistics, the profile and the kept records. The last
 * two tests load saved worlds from temporary files and check what is filled in or renewed on
 * loading. Each test starts from a fresh sample world.
 */
#include <fstream>
#include <gmock/gmock.h>
#include <unistd.h>

#include "Paths.h"
#include "common/Xml.h"
#include "play/Career.h"
#include "play/Feats.h"
#include "world/ClubGoals.h"
#include "world/Goals.h"
#include "world/Prepared.h"
#include "world/TournamentRecords.h"
#include "world/WorldFile.h"

namespace localserver {

namespace {

struct Careers : testing::Test {
  World world{sourceFolder / "sample"};
  Player& casey = *world.FindByName("Casey");

  // Reaches the green in two strokes less than par, and then putts.
  static HoleCard Hole(int par, int strokes) {
    HoleCard card{.par = par, .strokes = strokes, .isComplete = true};
    // A par 4 in three strokes goes from tee to fairway, from fairway to green, and then one putt
    // is holed. A par 3 in one stroke is holed straight from the tee.
    for (int i = 1; i <= strokes; ++i) {
      const bool isPutt = i > par - 2;
      card.shots.push_back({.from = i == 1   ? Surface::Tee
                                    : isPutt ? Surface::Green
                                             : Surface::Fairway,
                            .to = i >= par - 2 ? Surface::Green : Surface::Fairway,
                            .length = isPutt ? 10.0 : 600.0,
                            .isHoled = i == strokes});
    }
    return card;
  }
  // Finishes a round hole by hole, as real strokes do.
  void Play(Player& player, Round round, int holes, int par, int strokes) {
    // The round is taken by value, so callers can reuse theirs. All cards start incomplete, and
    // the loop below completes one before each count, so CountFeats never sees a later hole as
    // finished.
    for (int i = 0; i < holes; ++i) round.cards.push_back(Hole(par, strokes)), round.cards.back().isComplete = false;
    for (; round.current < round.cards.size(); ++round.current) {
      round.cards[round.current].isComplete = true;
      CountFeats(world, player, round);
    }
    // The loop leaves the index one past the end; it must point to the last card again for
    // AddToCareer. At least one hole is therefore needed.
    --round.current;
    AddToCareer(world, player, round, "Larkwater");
  }
  // Flattens the named entries of all lists into one map. A figure that is not there is absent
  // from the map, but reading it with [] gives 0.
  std::map<std::string, double> Figures(const Player& player) const {
    std::map<std::string, double> figures;
    const auto statistics = StatisticsOf(world, player);
    for (const auto list : statistics.first_child()) {
      for (const auto figure : list.children("e")) {
        if (figure.attribute("Name")) figures[figure.attribute("Name").value()] = figure.attribute("Value").as_double();
      }
    }
    return figures;
  }
  std::size_t RoundsListed(const Player& player) const {
    const auto statistics = StatisticsOf(world, player);
    const auto rounds = statistics.first_child().child("Rounds").children();
    return static_cast<std::size_t>(std::distance(rounds.begin(), rounds.end()));
  }
  // The average as the profile stores it, a text that is empty as long as there is none. Figures
  // gives the one from the statistics.
  std::string ShownAverage() const { return casey.profile.first_child().attribute("AverageScore").value(); }
  int BirdiesOfTheWeek(Player& player) {
    for (const auto goal : EachGoal(world, player)) {
      if (goal.attribute("GoalType").value() == std::string("WEEKLY_SCORE_BIRDIES"))
        return goal.attribute("Progress").as_int();
    }
    // Tells a player without this goal apart from one whose progress is 0.
    return -1;
  }
  // Reads Casey's records only; an achievement without a record counts as 0.
  int Achieved(const char* id) {
    const auto records = Kept(world, casey, "GetPlayerAchievementProgress").child("Achievements");
    return records.find_child_by_attribute("Id", id).attribute("LevelProgress").as_int();
  }
};

}  // namespace

TEST_F(Careers, AverageScoreNeedsEighteenHoles) {
  Play(casey, {}, 3, 3, 3);
  // Three holes at par and fourteen at one over make 14 over par after 17 holes. The par 5 in
  // seven below adds two, which gives 72 + 16 = 88 over 18 holes.
  Play(casey, {}, 14, 3, 4);
  EXPECT_EQ(ShownAverage(), "") << "seventeen holes should give no average";
  EXPECT_FALSE(Figures(casey).contains("SP_ScoreAvg"));
  Play(casey, {.mode = kPracticeMode, .isForCoins = true}, 1, 5, 7);
  EXPECT_EQ(ShownAverage(), "88") << "the average should be 72 plus the 16 strokes over par";
  EXPECT_EQ(Figures(casey)["SP_ScoreAvg"], 88);
  EXPECT_EQ(Figures(casey)["SP_ParPercentage"], 3 / 18.0);
  // Eighteen birdies turn 16 over into 2 under across 36 holes, which is 1 under per 18 holes,
  // hence 71.
  Play(casey, {}, 18, 4, 3);
  EXPECT_EQ(ShownAverage(), "71");
  EXPECT_EQ(Figures(casey)["SP_ParPercentage"], 21 / 36.0) << "birdies should count as par or better";
  // Now the total is 1 under across 37 holes: 72 - 18 / 37 = 71.51.
  Play(casey, {}, 1, 4, 5);
  EXPECT_EQ(ShownAverage(), "71.51") << "the average should have two decimals";
}

TEST_F(Careers, RecordsStayWhenRoundsAreForgotten) {
  // Type 2 makes this a challenge. It is listed, but it does not enter the best round, the number
  // of rounds or the birdies checked below.
  Play(casey, {.type = 2}, 9, 3, 1);
  // The record round: 18 * 3 = 54 strokes and 18 birdies. The 120 rounds of 90 strokes that follow
  // push it off the list, yet its figures must remain.
  Play(casey, {}, 18, 4, 3);
  auto before = Figures(casey);
  EXPECT_EQ(before["SP_BestRound"], 54);
  for (int i = 0; i < 120; ++i) {
    Play(casey, {}, 18, 4, 5);
    auto now = Figures(casey);
    for (const char* sum : {"SP_RoundsPlayed", "SP_BirdieCount", "SP_DrivingDistanceMax"}) {
      EXPECT_GE(now[sum], before[sum]) << sum << " after " << i;
    }
    before = now;
  }
  EXPECT_EQ(before["SP_BestRound"], 54);
  // The record round and 120 others, without the challenge.
  EXPECT_EQ(before["SP_RoundsPlayed"], 121);
  EXPECT_EQ(before["SP_BirdieCount"], 18);
  EXPECT_EQ(RoundsListed(casey), 101) << "the last hundred rounds and the challenge should be listed";
}

TEST_F(Careers, RoundsInTheClubClashCountForTheClubsGoal) {
  Player& alex = *world.FindByName("Alex");
  const auto progress = [&] {
    for (const auto goal : EachClubGoal(world, alex)) {
      if (goal.attribute("GoalType").value() == std::string("DAILY_CLASH_ROUNDS"))
        return goal.attribute("Progress").as_int();
    }
    return -1;
  };
  // The progress is compared with its starting value, so the sample may already hold some. If the
  // goal were missing, both readings would be -1 and the last check would fail.
  const int before = progress();
  Play(alex, {}, 9, 4, 4);
  EXPECT_EQ(progress(), before);
  Play(alex, {.battleId = "a battle"}, 9, 4, 4);
  EXPECT_EQ(progress(), before + 1);
}

TEST_F(Careers, GamesForCoinsCountForThePlayerAndPracticeForNothing) {
  // The same round is played three ways: as practice, as practice for coins, and ranked. Practice
  // must leave no trace, coins count for statistics and achievements, and only the ranked round
  // moves the tier.
  const Round practice{.courseId = "LARK", .mode = kPracticeMode};
  const auto tier = [&] { return std::string(casey.Tier()); };
  Set(casey.profile.first_child(), "Level", 20);
  Play(casey, practice, 9, 4, 3);
  EXPECT_EQ(Figures(casey).size(), 0);
  EXPECT_EQ(RoundsListed(casey), 0);
  EXPECT_EQ(Achieved("BIRDIE_COUNT"), 0);

  Round forCoins = practice;
  forCoins.isForCoins = true;
  Play(casey, forCoins, 9, 4, 3);
  EXPECT_EQ(Figures(casey)["SP_BirdieCount"], 9);
  EXPECT_EQ(RoundsListed(casey), 1);
  EXPECT_EQ(Achieved("BIRDIE_COUNT"), 9);
  EXPECT_EQ(Achieved("ROUND_AND_ROUND"), 0) << "only ranked rounds should count for this achievement";
  EXPECT_EQ(tier(), "Hack");

  Play(casey, {.courseId = "LARK"}, 9, 4, 3);
  EXPECT_EQ(Achieved("BIRDIE_COUNT"), 18);
  EXPECT_NE(tier(), "Hack");

  Round level = forCoins;  // scores are level, and a shot for the tie-break decides
  // The first card would be a birdie and the second a hole in one. With the tie-break as the
  // current card, neither may be counted, so the birdies stay at 18.
  level.cards = {Hole(4, 3), Hole(3, 1)};
  level.cards.back().isTieBreak = true;
  level.current = 1;
  CountFeats(world, casey, level);
  EXPECT_EQ(Achieved("BIRDIE_COUNT"), 18);
  EXPECT_EQ(Achieved("HIO_COUNT"), 0);

  Player& robin = *world.FindByName("Robin");  // has weekly goals
  // The goal may already have progress, so only the difference counts: two birdies for coins add
  // 2, the same two in practice add nothing.
  const int before = BirdiesOfTheWeek(robin);
  Play(robin, practice, 2, 4, 3);
  EXPECT_EQ(BirdiesOfTheWeek(robin), before);
  Play(robin, forCoins, 2, 4, 3);
  EXPECT_EQ(BirdiesOfTheWeek(robin), before + 2);
}

TEST_F(Careers, EarlierStatisticsMatchTheAverageAndTheLevel) {
  const auto figuresOf = [&](const char* name) { return Figures(*world.FindByName(name)); };
  auto pia = figuresOf("Pia"), marlow = figuresOf("Marlow"), robin = figuresOf("Robin");  // averages: 96, 69, 74
  EXPECT_EQ(pia["SP_ScoreAvg"], 96.25);
  EXPECT_EQ(robin["SP_ScoreAvg"], 74.5);
  EXPECT_EQ(robin["SP_BirdieCount"], 37) << "the birdies should match the player's achievement";
  EXPECT_EQ(pia["SP_BestRound"], 96) << "the best round should be the only listed one with eighteen holes";
  EXPECT_EQ(RoundsListed(*world.FindByName("Pia")), pia["SP_RoundsPlayed"]);
  EXPECT_GT(marlow["SP_RoundsPlayed"], robin["SP_RoundsPlayed"]);
  EXPECT_LT(marlow["SP_BestRound"], robin["SP_BestRound"]);
  for (const char* more : {"SP_ParPercentage", "SP_GreensInRegulation", "SP_DrivingDistanceAvg"}) {
    EXPECT_GT(marlow[more], robin[more]) << more;
    EXPECT_GT(robin[more], pia[more]) << more;
  }
  // Besides repeatability, this shows that the figures of Pia read above exist: [] would have
  // added a missing one to the map and made the two differ.
  EXPECT_EQ(figuresOf("Pia"), pia) << "the statistics should be the same when read again";
  EXPECT_TRUE(figuresOf("Casey").empty());

  Player& player = *world.FindByName("Robin");
  // A round of 72 pulls the average below 74.5. It stays above 74 only if the earlier statistics
  // weigh more than four full rounds, as 2.5 / (4 + 1) is exactly 0.5.
  Play(player, {}, 18, 4, 4);
  const double average = Figures(player)["SP_ScoreAvg"];
  EXPECT_LT(average, 74.5);
  EXPECT_GT(average, 74) << "one round should change the average only a little";
}

TEST_F(Careers, ChallengesWithoutEntryDoNotCountAsTournamentWins) {
  AdvanceContests(world);
  // Enters Casey, posts a score far below the others, ends phases until the contest is over, and
  // returns the career's total of wins.
  const auto win = [&](const Contest& found) {
    Contest& contest = ChangeContest(world, found.id);
    EXPECT_EQ(AddEntrant(world, contest.id, casey.userId), Entry::Done);
    EXPECT_TRUE(PostResult(world, contest.id, casey.userId, -1000));
    while (!contest.IsOver()) EndPhase(world, contest);
    return CareerOf(world, casey).wins;
  };
  // The order matters because wins add up: the walk-in contest must leave 0 before the other one
  // brings the total to 1.
  for (const bool isWalkIn : {true, false}) {
    const auto tournaments = Tournaments(world);
    const auto found = std::ranges::find_if(tournaments, [&](const Contest* one) {
      // The current phase must take both entrants and results, since a win needs both without
      // advancing the contest in between.
      return one->IsOn() && one->Now()->takesEntrants && one->Now()->takesResults && IsWalkIn(*one) == isWalkIn;
    });
    ASSERT_NE(found, tournaments.end());
    EXPECT_EQ(win(**found), isWalkIn ? 0 : 1) << (*found)->name;
  }
}

TEST_F(Careers, OlderSaveFileGetsStatisticsFromItsRounds) {
  // Works on a copy so that loading cannot change the test data. The process id keeps test runs at
  // the same time from sharing a file.
  const auto file = std::filesystem::temp_directory_path() / ("older-world-" + std::to_string(getpid()) + ".xml");
  std::filesystem::copy_file(sourceFolder / "tests/contests/older-world.xml", file,
                             std::filesystem::copy_options::overwrite_existing);
  // The file has two par 3s in three strokes each, 18 holes in 72, and a challenge.
  for (int start = 1; start <= 2; ++start) {
    World later{sourceFolder / "sample"};
    // Both starts use the same file, so rounds counted at the first start must not be counted
    // again at the second.
    WorldFile saved(file, later);
    const Player& player = *later.FindByName("Casey");
    EXPECT_STREQ(player.profile.first_child().attribute("AverageScore").value(), "72") << "start " << start;
    EXPECT_EQ(CareerOf(later, player).rounds, 3);
    EXPECT_EQ(CareerOf(later, player).best, 72);
    // Two single holes and 18 more make 20; the holes of the challenge are left out.
    EXPECT_EQ(CareerOf(later, player).holes.strokes.count, 20);
    EXPECT_EQ(std::ranges::count_if(player.career, [](const auto& kept) { return kept.second.isChallenge; }), 1);
  }
  std::filesystem::remove(file);
}

TEST_F(Careers, OlderSaveFileGetsNewLooksOfBots) {
  const auto file = std::filesystem::temp_directory_path() / ("older-looks-" + std::to_string(getpid()) + ".xml");
  // Returns the attribute itself, so the same helper serves for reading and for changing a face.
  const auto faceOf = [](World& of, const char* name) {
    return of.FindByName(name)->profile.first_child().child("PlayerModel").attribute("FaceCode");
  };
  // Copied into a string because the next line overwrites the attribute it came from.
  const std::string face = faceOf(world, "Hana").value();
  for (const char* name : {"Hana", "Robin"}) faceOf(world, name).set_value("face_older");
  WorldFile(file, world).Save();
  World later{sourceFolder / "sample"};
  // Loading into a fresh world must give the bot Hana the sample's face again, although the file
  // holds the older one.
  const WorldFile saved(file, later);
  EXPECT_EQ(faceOf(later, "Hana").value(), face);
  EXPECT_STREQ(faceOf(later, "Robin").value(), "face_older") << "a player's own choice should be kept";
  std::filesystem::remove(file);
}

}  // namespace localserver
