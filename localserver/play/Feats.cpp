#include "play/Feats.h"

#include <algorithm>
#include <cstdlib>

#include "common/Xml.h"
#include "play/Career.h"
#include "world/Achievements.h"
#include "world/ClubGoals.h"
#include "world/ClubWeek.h"
#include "world/Experience.h"
#include "world/Goals.h"

namespace {

// What the last hole was. A challenge has no strokes to speak of.
struct Feats {
  bool isStrokePlay = false, isBirdie = false, isEagle = false, isAce = false, isOnePutt = false, isChipIn = false;
  double puttLength = 0;   // feet, of the one that went in
  int birdiesInARow = 0;   // or better, up to this hole
  bool endsRound = false;  // of nine holes or more
  bool isUnderPar = false;
};

int CountBirdiesInARow(const Round& round) {
  int count = 0;
  for (std::size_t i = round.current + 1; i-- > 0; ++count) {
    const HoleCard& card = round.cards[i];
    if (card.isGivenUp || card.strokes >= card.par) break;
  }
  return count;
}

Feats FeatsOf(const Round& round) {
  const HoleCard& card = round.cards[round.current];
  Feats feats{.isStrokePlay = !round.IsChallenge(), .endsRound = round.IsComplete() && round.cards.size() >= 9};
  int par = 0;
  for (const HoleCard& played : round.cards) par += played.par;
  feats.isUnderPar = feats.isStrokePlay && feats.endsRound && round.TotalStrokes() < par;
  if (!feats.isStrokePlay || card.shots.empty() || !card.shots.back().isHoled) return feats;
  const Shot& last = card.shots.back();
  feats.birdiesInARow = CountBirdiesInARow(round);
  feats.isBirdie = card.strokes == card.par - 1;
  feats.isEagle = card.strokes < card.par - 1;
  feats.isAce = card.strokes == 1;
  feats.isOnePutt = card.Putts() == 1;
  feats.isChipIn = !last.IsPutt() && !feats.isAce;
  feats.puttLength = last.IsPutt() ? last.length : 0;
  return feats;
}

// A goal without that setting takes any.
bool Allows(const pugi::xml_node& goal, const char* setting, const std::string& value) {
  const std::string wanted = GoalSetting(goal, setting);
  return wanted.empty() || wanted == value;
}

bool CountsFor(const pugi::xml_node& goal, const Round& round, const Feats& feats) {
  const std::string type = goal.attribute("GoalType").value();
  if (!Allows(goal, "CourseId", round.courseId)) return false;
  if (type == "DAILY_PLAY_HOLE_COUNT") return true;
  if (type == "DAILY_PLAY_ROUND" || type == "DAILY_PLAY_STROKE_PLAY_ROUND")
    return feats.endsRound && feats.isStrokePlay;
  if (type == "DAILY_PLAY_CTTH_COURSE") return feats.endsRound && !feats.isStrokePlay;
  if (type.ends_with("TOURNAMENT_ROUND") || type == "FTE_PLAY_IN_A_TOURNAMENT") {
    return round.IsComplete() && !round.tournamentId.empty();
  }
  if (type.ends_with("SCORE_BIRDIE") || type.ends_with("SCORE_BIRDIES")) return feats.isBirdie;
  if (type.ends_with("SCORE_BIRDIES_ON_COURSE")) return feats.isBirdie || feats.isEagle;  // an ace is one of these
  if (type.ends_with("SCORE_UNDER_PAR_ON_COURSE")) return feats.isUnderPar;
  if (type == "DAILY_HOLE_CHIP_SHOT") return feats.isChipIn;
  if (type == "WEEKLY_ONE_PUTTS_ON_COURSE") return feats.isOnePutt;
  if (type == "WEEKLY_PUTT_FROM_FEET")
    return feats.puttLength >= std::max(std::atof(GoalSetting(goal, "DistanceFt").c_str()), 1.0);
  return type == "WEEKLY_GET_BIRDIE_STREAK" && feats.birdiesInARow > goal.attribute("Progress").as_int();
}

// The week's goal goes on counting on the clubs' board when the player has reached it.
void CountForClubGoals(World& world, Player& player, const Round& round, const Feats& feats) {
  for (const auto goal : EachClubGoal(world, player)) {
    if (!CountsFor(goal, round, feats)) continue;
    if (goal.parent().name() == std::string("WeeklyGoals")) CountForClub(world, ClubBoard::Goal, player, 1);
    AdvanceClubGoal(world, player, goal);
  }
}

// Those that name the course count its rounds, or keep the best of its full ones.
void CountRoundOnCourse(const World& world, Player& player, const Round& round) {
  const auto& definitions = LoadAchievements(world);
  for (const auto achievement : definitions.first_child().children()) {
    const auto trigger = achievement.child("triggers").find_child_by_attribute("Course", round.courseId.c_str());
    const std::string id = achievement.attribute("id").value(), kind = trigger.name();
    if (kind == "RoundScorePosted") AddToAchievement(world, player, id, 1);
    if (kind == "TotalScoreUpdate" && round.cards.size() == 18)
      AddToAchievement(world, player, id, round.TotalStrokes());
  }
}

}  // namespace

void CountFeats(World& world, Player& player, const Round& round) {
  if (!round.Counts() || round.cards[round.current].IsDecider()) return;
  CountHole(world, player, round);
  const Feats feats = FeatsOf(round);
  for (const auto goal : EachGoal(world, player)) {
    if (CountsFor(goal, round, feats)) SetGoalProgress(player, goal, goal.attribute("Progress").as_int() + 1);
  }
  if (round.IsRanked()) CountForClubGoals(world, player, round, feats);
  for (const auto& [id, happened] : {std::pair{"BIRDIE_COUNT", feats.isBirdie},
                                     {"EAGLE_COUNT", feats.isEagle},
                                     {"HIO_COUNT", feats.isAce},
                                     {"ONE_PUTT_COUNT", feats.isOnePutt},
                                     {"CHIP_IN_COUNT", feats.isChipIn}}) {
    if (happened) AddToAchievement(world, player, id, 1);
  }
  if (!feats.endsRound || !feats.isStrokePlay || !round.IsRanked()) return;
  CountRoundOnCourse(world, player, round);
  RaiseTierIfDue(world, player, round.TotalStrokes() * 18 / static_cast<int>(round.cards.size()));
}

void CountCoinGame(const World& world, Player& player, int roomFee, bool hasWon) {
  const std::string room = std::to_string(roomFee);
  for (const auto goal : EachGoal(world, player)) {
    const std::string type = goal.attribute("GoalType").value();
    const bool counts = type == "DAILY_PLAY_COIN_GAME" || (hasWon && type.find("_WIN_COIN_GAME") != type.npos);
    if (counts && Allows(goal, "CoinRoom", room))
      SetGoalProgress(player, goal, goal.attribute("Progress").as_int() + 1);
  }
  if (!hasWon) return;
  AddToAchievement(world, player, "TO_THE_VICTOR", 1);
  const auto& definitions = LoadAchievements(world);
  for (const auto achievement : definitions.first_child().children()) {
    if (achievement.child("triggers").find_child_by_attribute("RoundComplete", "CoinRoom", room.c_str()))
      AddToAchievement(world, player, achievement.attribute("id").value(), 1);
  }
}
