#include "TournamentRecords.h"

#include <algorithm>
#include <iterator>
#include <map>
#include <string_view>

#include "Prepared.h"
#include "common/Xml.h"

namespace {

constexpr std::string_view kTiers[] = {"Hack",       "Amateur", "Pro",        "TourPro",  "Master",
                                       "TourMaster", "Legend",  "TourLegend", "Champion", "TourChampion"};

auto RankOfTier(std::string_view name) { return std::find(std::begin(kTiers), std::end(kTiers), name); }

bool HasScore(const pugi::xml_node& row) { return row.attribute("strokes"); }

bool IsChallenge(const pugi::xml_node& tournament) { return tournament.child_value("Type") == std::string("SkillChallenge"); }

std::string ScoreText(const pugi::xml_node& tournament, int score) {
  if (IsChallenge(tournament)) return std::to_string(score / 100) + "." + std::to_string(100 + score % 100).substr(1);
  return score == 0 ? "E" : (score > 0 ? "+" : "") + std::to_string(score);
}

}  // namespace

Phase PhaseOf(const pugi::xml_node& tournament) {
  const std::string now = WriteDate(UtcMilliseconds());
  if (tournament.child_value("EndDate") < now) return Phase::Past;
  return tournament.child_value("StartDate") > now ? Phase::Future : Phase::Active;
}

pugi::xml_node FindTournament(const World& world, const std::string& id) {
  return world.tournaments.first_child().find_child(
      [&](const pugi::xml_node& tournament) { return tournament.child_value("ID") == id; });
}

pugi::xml_node RowOf(const pugi::xml_node& tournament, const Player& player) {
  return tournament.child("leaderboard").find_child_by_attribute("player", player.username.c_str());
}

const EntryStatus& StatusOf(const pugi::xml_node& tournament, const Player& player) {
  static constexpr EntryStatus kTooEarly{"NotEntered", 2, "NotEnteredNotStarted", 10};
  static constexpr EntryStatus kCanEnter{"NotEntered", 2, "NotEnteredStarted", 11};
  static constexpr EntryStatus kTooLate{"Over", 8, "NotEnteredOver", 16};
  static constexpr EntryStatus kWrongTier{"NotEligible", 1, "NotEnteredNoTier", 13};
  static constexpr EntryStatus kWaits{"Entered", 3, "EnteredNotStarted", 17};
  static constexpr EntryStatus kCanPlay{"NeedsToPlay", 4,
                                        "EnteredActiveUnlimitedPlayRoundSingleRoundTourneyNoScorePosted", 31};
  static constexpr EntryStatus kHasPlayed{"Played", 7, "EnteredActiveUnlimitedPlayRoundScorePosted", 33};
  static constexpr EntryStatus kIsOver{"Over", 8, "EnteredCompletedTourneyOver", 38};

  const Phase phase = PhaseOf(tournament);
  if (const auto row = RowOf(tournament, player)) {
    if (phase == Phase::Future) return kWaits;
    return phase == Phase::Past ? kIsOver : HasScore(row) ? kHasPlayed : kCanPlay;
  }
  if (phase == Phase::Past) return kTooLate;
  const char* tier = player.Tier();
  if (RankOfTier(tier) < RankOfTier(tournament.child("MinTier").text().as_string("Hack"))) return kWrongTier;
  return phase == Phase::Future ? kTooEarly : kCanEnter;
}

std::vector<Rank> RanksOf(World& world, const pugi::xml_node& tournament) {
  std::multimap<std::pair<bool, int>, pugi::xml_node> rows;  // without a score last
  for (const auto row : tournament.child("leaderboard").children("row")) {
    rows.emplace(std::pair(!HasScore(row), row.attribute("score").as_int()), row);
  }
  std::vector<Rank> ranks;
  for (const auto& [order, row] : rows) {
    const Player* player = world.FindByName(row.attribute("player").value());
    if (!player) continue;
    const std::string score = HasScore(row) ? ScoreText(tournament, row.attribute("score").as_int()) : "";
    const bool isTie = !ranks.empty() && ranks.back().score == score;
    const int position = score.empty() ? 0 : isTie ? ranks.back().position : static_cast<int>(ranks.size()) + 1;
    ranks.push_back({player, position, score, row.attribute("strokes").value(), row.attribute("winnings").as_int()});
  }
  return ranks;
}

void PostScore(const World& world, const std::string& tournamentId, const Player& player, int strokes, int par) {
  auto row = RowOf(FindTournament(world, tournamentId), player);
  if (!row || (HasScore(row) && row.attribute("score").as_int() <= strokes - par)) return;
  Set(row, "score", strokes - par);
  Set(row, "strokes", strokes);
}

void PostChallenge(const World& world, const std::string& tournamentId, const Player& player, int score) {
  const auto tournament = FindTournament(world, tournamentId);
  if (!RowOf(tournament, player)) Set(ChildOrNew(tournament, "leaderboard").append_child("row"), "player", player.username);
  PostScore(world, tournamentId, player, score, 0);
}

int RankIn(World& world, const std::string& tournamentId, const Player& player) {
  const auto ranks = RanksOf(world, FindTournament(world, tournamentId));
  const auto own = std::ranges::find(ranks, &player, &Rank::player);
  return own == ranks.end() ? 0 : own->position;
}

pugi::xml_node FindChallengeOn(const World& world, const std::string& courseId) {
  return world.tournaments.first_child().find_child([&](const pugi::xml_node& tournament) {
    const auto course = tournament.child("Rounds").first_child().child("Course");
    return IsChallenge(tournament) && course.child_value("Code") == courseId && PhaseOf(tournament) == Phase::Active;
  });
}

int PlayTypeOf(const pugi::xml_node& round) { return round.child_value("PlayType") == std::string("Unlimited") ? 2 : 1; }
