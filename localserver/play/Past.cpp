/*
 * Makes up a believable history for a player from a level, an average score and a tier. Nothing is
 * random: the number of rounds follows from the player, and the figures come from statistics.xml,
 * so asking again gives the same past. The career, the list of rounds and the badges all start
 * from PastOf and RoundsPlayed, which keeps them in agreement.
 */
#include "play/Past.h"

#include <algorithm>
#include <cmath>
#include <numeric>
#include <utility>

#include "common/Definitions.h"
#include "common/Xml.h"
#include "world/ClubGrowth.h"
#include "world/ClubRecords.h"
#include "world/Prepared.h"
#include "world/TournamentRecords.h"

namespace localserver {

namespace {

constexpr int kHoles = 18, kPar = 72, kLongHoles = 14, kBunkers = 2;  // in a round

pugi::xml_node StatisticsFile(const World& world) {
  return Definitions(world.data / "server/statistics.xml").first_child();
}

// Bots have no stored past: their level and average never change.
Past PastOf(const Player& player) {
  if (!player.IsBot()) return player.past;
  const auto profile = player.profile.first_child();
  return {profile.attribute("Level").as_int(), profile.attribute("AverageScore").as_double(), player.Tier()};
}

// One round per level. Bots also play rounds for their club.
int RoundsPlayed(const World& world, const Player& player, const Past& past) {
  if (past.level <= 1 || past.average <= 0) return 0;
  const int forClub = player.IsBot() ? MemberOf(ClubOf(world, player), player).attribute("rounds").as_int() : 0;
  // An odd csUserId adds one round: at level 12 it gives 13. A bot whose club records more rounds
  // gets that higher number.
  return std::max(past.level + player.csUserId % 2, forClub);
}

bool IsFull(const pugi::xml_node& round) { return round.attribute("CourseMode").value() == std::string("Full"); }
int ScoreOf(const pugi::xml_node& round, const Past& past) {
  // The file's Score is an offset from the player's average, which is halved for a round that
  // isn't full. With an average of 80 and a Score of -2, a full round gives 78 and a half one 38.
  return static_cast<int>(std::lround(past.average / (IsFull(round) ? 1 : 2) + round.attribute("Score").as_double()));
}

// Statistics of a round with this average score, interpolated between the two nearest rows of statistics.xml
class RoundOfAverage {
 public:
  RoundOfAverage(const World& world, double average) {
    above = below = StatisticsFile(world).child("round");
    const auto averageOf = [](const pugi::xml_node& line) { return line.attribute("average").as_double(); };
    // The rows must be in ascending order of average. For 75 between rows of 70 and 80, below ends
    // at 70, above at 80, and the share is 0.5.
    while (above.next_sibling("round") && averageOf(above) < average)
      below = std::exchange(above, above.next_sibling("round"));
    const double distance = averageOf(above) - averageOf(below);
    // Under the first row both nodes are the same, so the distance is 0 and that row is used as it
    // is. Past the last row the clamp holds the share at 1.
    share = distance > 0 ? std::clamp((average - averageOf(below)) / distance, 0.0, 1.0) : 0;
  }
  double operator[](const char* name) const {
    return std::lerp(below.attribute(name).as_double(), above.attribute(name).as_double(), share);
  }

 private:
  pugi::xml_node below, above;
  double share = 0;
};

// Over 18 holes. Beginners have all their rounds listed, so the best of these must match.
int BestOf(const World& world, const Past& past, int rounds, const RoundOfAverage& usual) {
  const auto listed = StatisticsFile(world).child("Rounds").children();
  // With more rounds than the file lists, the best one needn't be visible, so the usual best for
  // this average will do.
  if (rounds > std::distance(listed.begin(), listed.end())) return static_cast<int>(std::lround(usual["best"]));
  int best = ScoreOf(*listed.begin(), past);
  for (const auto round : listed) {
    // The counter drops for half rounds too, so this looks at the same rows that ListPastRounds
    // shows.
    if (rounds-- > 0 && IsFull(round)) best = std::min(best, ScoreOf(round, past));
  }
  return best;
}

}  // namespace

Career PastCareerOf(const World& world, const Player& player) {
  const Past past = PastOf(player);
  Career career{.rounds = RoundsPlayed(world, player, past)};
  if (!career.rounds) return career;
  const RoundOfAverage usual(world, past.average);
  // A rate per round becomes a whole number: 0.25 in 30 rounds is 7.5, stored as 8.
  const auto count = [&](const char* name) { return static_cast<int>(std::lround(usual[name] * career.rounds)); };
  // The mean is per hole or per attempt, and inRound says how many of these a round has. Sum and
  // count grow together, so dividing them gives the mean back.
  const auto average = [&](double mean, int inRound, double most = 0) {
    return Average{.sum = mean * inRound * career.rounds, .most = most, .count = inRound * career.rounds};
  };
  career.best = BestOf(world, past, career.rounds, usual);
  career.entered = count("entered"), career.wins = count("wins"), career.topTen = count("topTen");
  career.credits = kCreditsOfRound * career.rounds;
  const int all = kHoles * career.rounds;
  Tally& holes = career.holes;
  holes.par = kPar * career.rounds;
  holes.strokes = average(past.average / kHoles, kHoles);
  holes.holesByScore = {count("eagles"), count("birdies"), 0, count("bogeys"), count("worse")};
  // Pars are whatever remains, so the five counts add up to all holes. In 180 holes with 2, 20, 50
  // and 18 of the others, 90 are pars. The slot must still be 0 while summing.
  holes.holesByScore[2] = all - std::accumulate(holes.holesByScore.begin(), holes.holesByScore.end(), 0);
  holes.putts = average(usual["putts"] / kHoles, kHoles);
  holes.holesByPutts = {0, count("onePutts"), 0, count("threePutts")};
  // Two-putts are the remainder in the same way.
  holes.holesByPutts[2] = all - holes.holesByPutts[1] - holes.holesByPutts[3];
  holes.madePutts.most = usual["longestPutt"];
  holes.drives = average(usual["drive"], kLongHoles, usual["longestDrive"]);
  holes.fairways = average(usual["fairways"], kLongHoles);
  holes.greens = average(usual["greens"], kHoles);
  holes.approaches = average(usual["approach"], kHoles);
  holes.sandSaves = average(usual["sandSaves"], kBunkers);
  return career;
}

void ListPastRounds(const World& world, const Player& player, pugi::xml_node list) {
  const Past past = PastOf(player);
  int left = RoundsPlayed(world, player, past);
  for (const auto round : StatisticsFile(world).child("Rounds").children()) {
    if (left-- <= 0) return;
    auto row = list.append_copy(round);
    // Replaces the offset copied from the file with the score itself.
    Set(row, "Score", ScoreOf(round, past));
    Set(row, "Tier", past.tier);
    FillTimes(row, world.began);
  }
}

void ListPastBadges(const World& world, const Player& player, pugi::xml_node list) {
  constexpr int kLevelsForOne = 8;
  // In milliseconds. The LL is needed, as 2,592,000,000 doesn't fit in a 32-bit int.
  constexpr std::int64_t kMonth = 30 * 86'400'000LL;
  const Past past = PastOf(player);
  const auto has = [&](const char* tier) { return IsTierReached(past.tier, tier); };
  // The highest tier is asked first, so a player who has reached several gets the best name.
  const std::string level = has("Pro") ? "Pro" : has("Amateur") ? "Amateur" : "Rookie";
  // One badge per 8 levels and at most 3: level 20 gives 2. Without rounds there are none.
  const int count = RoundsPlayed(world, player, past) ? std::min(past.level / kLevelsForOne, 3) : 0;
  for (int i = 0; i < count; ++i) {
    // Gives places 4 to 19, different for each badge of a player. For csUserId 10 they are 14, 5
    // and 12, so just the second is "topten".
    const int place = 4 + (player.csUserId + 7 * i) % 16;
    auto badge = list.append_child("e");
    Set(badge, "BadgeId", player.userId + '-' + std::to_string(i));
    Set(badge, "Name", "Harbour Shootout");
    Set(badge, "Value", "Harbour:" + level + ',' + (place <= 10 ? "topten" : "finalist"));
    Set(badge, "ShowdownRank", place);
    Set(badge, "UtcCreated", world.began - (i + 1) * kMonth);
  }
}

}  // namespace localserver
