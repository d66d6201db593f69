#include <algorithm>

#include "common/Xml.h"
#include "game/Answers.h"
#include "match/Matches.h"
#include "match/rules/Rules.h"
#include "play/Career.h"
#include "play/Tally.h"
#include "rooms/SavedMatches.h"
#include "world/Experience.h"
#include "world/TournamentRanks.h"
#include "world/Videos.h"

namespace localserver {

namespace {

constexpr int kVideoExperience = 25;

double InFeet(double hundredths) { return hundredths / 100; }

void DescribeStrokePlay(const Round& round, pugi::xml_node stats) {
  Tally tally;
  tally.Add(round);
  const std::pair<const char*, double> figures[] = {
      {"TotalScore", round.TotalStrokes()},
      {"EaglesOrBetter", tally.Scores(-2)},
      {"Birdies", tally.Scores(-1)},
      {"Pars", tally.Scores(0)},
      {"Bogeys", tally.Scores(1)},
      {"DblBogeysOrWorse", tally.Scores(2)},
      {"Par3sAVG", tally.strokesByPar[0].Value()},
      {"Par4sAVG", tally.strokesByPar[1].Value()},
      {"Par5sAVG", tally.strokesByPar[2].Value()},
      {"DrivingAVG", tally.drives.Value()},
      {"TotalDriving", tally.drives.sum},
      {"LongestDrive", tally.drives.most},
      {"DrivingAccuracy", tally.fairways.Value()},
      {"GreenInRegulation", tally.greens.Value()},
      {"AVGDistanceToPin", tally.approaches.Value()},
      {"SandSaves", tally.sandSaves.Value()},
      {"Scrambling", tally.scrambles.Value()},
      {"TotalPutts", tally.putts.sum},
      {"PuttsPerHoleAVG", tally.putts.Value()},
      {"LongestPuttMade", tally.madePutts.most},
      {"TotalDistanceOfMadePutts", tally.madePutts.sum},
      {"OnePutts", tally.holesByPutts[1]},
      {"TwoPutts", tally.holesByPutts[2]},
      {"ThreePuttsOrMore", tally.holesByPutts[3]},
  };
  for (const auto& [name, value] : figures) Set(stats, name, value);
}

// Against the player's own rounds of this challenge: the best, the average, and the best of each hole together.
void CompareChallenge(const Player& player, const Round& round, pugi::xml_node stats) {
  auto rounds = RoundsOf(player);
  std::erase_if(rounds,
                [&](const Round& r) { return r.courseId != round.courseId || r.cards.size() != round.cards.size(); });
  if (rounds.empty()) return;
  Average totals;
  for (const Round& earlier : rounds) totals.Add(earlier.TotalStrokes());
  int potential = 0;
  auto bestHoles = stats.append_child("BestScorePerHole");
  for (std::size_t i = 0; i < round.cards.size(); ++i) {
    const int best = std::ranges::min(rounds, {}, [&](const Round& r) { return r.cards[i].strokes; }).cards[i].strokes;
    Set(bestHoles.append_child("e"), "attValue", best);
    potential += best;
  }
  Set(stats, "BestScore", InFeet(std::ranges::min(rounds, {}, &Round::TotalStrokes).TotalStrokes()));
  Set(stats, "AvgScore", InFeet(std::round(totals.Value())));
  Set(stats, "PotBestScore", InFeet(potential));
}

void DescribeChallenge(const Player& player, const Round& round, pugi::xml_node stats) {
  Average distances;
  int penalties = 0, greens = 0;
  for (const HoleCard& card : round.cards) {
    if (!card.isComplete) continue;
    distances.Add(card.strokes - card.Penalties());
    penalties += card.Penalties();
    greens += card.FindShotOntoGreen() != nullptr;
  }
  Set(stats, "TotalScore", InFeet(round.TotalStrokes()));
  Set(stats, "AvgDstToPin", InFeet(std::round(distances.Value())));
  Set(stats, "TotalDistToPin", InFeet(distances.sum));
  Set(stats, "TotalPenalty", InFeet(penalties));
  Set(stats, "TotalGir", greens);
  CompareChallenge(player, round, stats);
}

void DescribeSwings(const Round& round, pugi::xml_node swings) {
  const auto count = [&](const std::string& name) { Set(swings, name, swings.attribute(name.c_str()).as_int() + 1); };
  for (const HoleCard& card : round.cards) {
    for (const Shot& shot : card.shots) {
      for (const char* region :
           {"Center", "SweetLeft", "SweetRight", "AccurateLeft", "AccurateRight", "MissLeft", "MissRight"}) {
        if (shot.region != region) continue;
        count(region);
        count("TotalShots");
      }
    }
  }
}

void DescribeEarnings(const Earnings& earnings, pugi::xml_node stats) {
  Set(stats, "ExperiencePointsHitBall", earnings.hitBall);
  Set(stats, "ExperiencePointsCompletion", earnings.completion);
  Set(stats, "ExperiencePointsHoleInOne", earnings.holeInOne);
  Set(stats, "ExperiencePointsPostGameVideo", earnings.video);
  Set(stats, "ExperiencePointsConsecutive", earnings.streak);
  Set(stats, "ExperienceConsecutiveDayCount", earnings.daysInARow);
  Set(stats, "ExperiencePointsConsumableBonus", WholePoints(earnings.boosts));
  Set(stats, "ExperiencePointsCCXLPlayerBonus", WholePoints(earnings.club));
  Set(stats, "ExperiencePointsPremierMembershipXpBoostPoints", WholePoints(earnings.membership));
  Set(stats, "ExperiencePointsPromotionBonus", WholePoints(earnings.apparel));  // bonus of sponsored apparel
  Set(stats, "ExperiencePointsAwards", earnings.birdies + earnings.eagles + earnings.chipIns);
  const std::tuple<const char*, const char*, int> awards[] = {{"SKILL_BIRDIES", "Bronze", earnings.birdies},
                                                              {"SKILL_CHIP_INS", "Silver", earnings.chipIns},
                                                              {"SKILL_EAGLES", "Gold", earnings.eagles}};
  pugi::xml_node levels = stats.append_child("ExperiencePointsAwardsLevels");
  for (const auto& [id, level, points] : awards) {
    if (points == 0) continue;
    const pugi::xml_node award = levels.append_child("e");
    Set(award, "AwardId", id);
    Set(award, "AwardLevel", level);
    Set(award, "Xp", points);
  }
}

void DescribePlay(const Seat& seat, const std::vector<Seat>& party, pugi::xml_node stats) {
  const Player& player = *seat.player;
  const Round& round = *seat.round;
  const auto isAhead = [&](const Seat& other) { return other.round->TotalStrokes() < round.TotalStrokes(); };
  Set(stats, "RavorerUserId", player.userId);
  Set(stats, "TierCode", player.Tier());
  Set(stats, "TierName", player.Tier());
  Set(stats, "CurrentScore", round.TotalStrokes());
  Set(stats, "Standing", 1 + std::ranges::count_if(party, isAhead));
  if (round.IsChallenge()) {
    DescribeChallenge(player, round, stats);
  } else {
    DescribeStrokePlay(round, stats);
  }
  DescribeSwings(round, stats.append_child("SwingMeterStats"));
  DescribeEarnings(round.earnings, stats);
}

}  // namespace

// Of everybody who has begun the game, also of those who left.
void GetStatsInGame(GameCall& call, pugi::xml_node response) {
  const Round& round = RoundOf(call);
  const auto match = round.actor ? FindMatch(call.world, round.gameId) : nullptr;
  const std::vector<Seat> party = match ? match->seats : std::vector<Seat>{{call.player, call.player->round}};
  auto stats = response.append_child("Stats"), balls = response.append_child("Balls");
  for (const Seat& seat : party) {
    auto entry = stats.append_child("e");
    DescribePlay(seat, party, entry);
    if (match) Set(entry, "SkinsCarriedOver", match->type == kSkins ? SkinsCarriedOver(*match) : 0);
    const auto owned = seat.player->profile.first_child().child("BallIds");
    auto ball = balls.append_child("e");
    Set(ball, "UserId", seat.player->userId);
    Set(ball, "BallId", owned.find_child_by_attribute("IsEquipped", "true").attribute("BallId").value());
  }
  const bool isOver = match ? match->phase == MatchPhase::Over : round.IsComplete();
  if (match && isOver) MarkResultSeen(*match, *call.player);  // the client asks once the last ball has come to rest
  if (match) Set(response, "ShouldCollectCoinGameReward", match->IsCoinGame() && isOver && !match->isDropped);
  if (round.IsChallenge() && !round.tournamentId.empty()) {
    Set(stats.find_child_by_attribute("RavorerUserId", call.player->userId.c_str()), "Standing",
        RankIn(call.world, round.tournamentId, *call.player));
  }
  if (!isOver) return;
  auto reward = response.append_child("XpReward");
  Set(reward, "key", round.gameId);
  Set(reward, "xpRewardAmt", kVideoExperience);
  Set(reward, "isProcessed", round.earnings.video > 0);
}

// For watching a video after the round, once. The client also asks when no video was played.
void PostGameVideoCallback(GameCall& call, pugi::xml_node response) {
  Round& round = RoundOf(call);
  if (call.Parameter("PostGameVideoKey") != round.gameId || !round.IsComplete() || round.earnings.video) {
    throw GameError{kNotFound, "no reward waits"};
  }
  if (HasWatchedVideoFor(call.world, *call.player, round.gameId)) {
    round.earnings.video = kVideoExperience;
    AddExperience(call.world, *call.player, kVideoExperience);
  }
  Set(response.append_child("Stats"), "ExperiencePointsPostGameVideo", round.earnings.video);
}

}  // namespace localserver
