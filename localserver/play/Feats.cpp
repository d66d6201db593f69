/*
 * Turns a finished hole or coin game into progress on totals, goals and achievements. CountFeats
 * judges the hole once, into a Feats, and then checks this against the player's goals, the club's
 * goals and the achievements. It reads the hole at round.current, so it has to be called before
 * the round moves on. Coin games arrive separately through CountCoinGame, because their result
 * isn't known from a single hole.
 */
#include "play/Feats.h"

#include <algorithm>
#include <cstdlib>

#include "play/Career.h"
#include "play/GoalKinds.h"
#include "world/Achievements.h"
#include "world/ClubGoals.h"
#include "world/ClubWeek.h"
#include "world/Experience.h"
#include "world/Goals.h"

namespace localserver {

namespace {

// The player's achievements on the last hole. Challenges have no strokes that count.
struct Feats {
  bool isStrokePlay = false, isBirdie = false, isEagle = false, isAce = false, isOnePutt = false, isChipIn = false;
  double puttLength = 0;   // feet, of the holed putt
  int birdiesInARow = 0;   // or better, up to this hole
  bool endsRound = false;  // of nine holes or more
  bool isUnderPar = false;
};

int CountBirdiesInARow(const Round& round) {
  int count = 0;
  // Walks back from the current hole and stops at the first one given up or not under par. Scores
  // of -1, 0, -1 and -1 against par give 2. Testing before the decrement lets the unsigned index
  // reach 0 without wrapping.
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
  // What concerns the whole round is already set here, so a round whose last hole wasn't holed out
  // can still count for round goals. The feats of the hole stay false.
  if (!feats.isStrokePlay || card.shots.empty() || !card.shots.back().isHoled) return feats;
  const Shot& last = card.shots.back();
  feats.birdiesInARow = CountBirdiesInARow(round);
  feats.isBirdie = card.strokes == card.par - 1;
  // Two or more under par. An ace on a par 3 is therefore an eagle as well, and raises both
  // counts.
  feats.isEagle = card.strokes < card.par - 1;
  feats.isAce = card.strokes == 1;
  feats.isOnePutt = card.Putts() == 1;
  // An ace is holed without a putt too, but has its own achievement.
  feats.isChipIn = !last.IsPutt() && !feats.isAce;
  feats.puttLength = last.IsPutt() ? last.length : 0;
  return feats;
}

// A goal without this setting allows any value.
bool Allows(const pugi::xml_node& goal, const char* setting, const std::string& value) {
  const std::string wanted = GoalSetting(goal, setting);
  return wanted.empty() || wanted == value;
}

bool CountsFor(const pugi::xml_node& goal, const Round& round, const Feats& feats) {
  // The course limits every kind of goal, so it is checked before the deed.
  if (!Allows(goal, "CourseId", round.courseId)) return false;
  switch (DeedOf(goal.attribute("GoalType").value())) {
    case Deed::Hole: return true;
    case Deed::Round: return feats.endsRound && feats.isStrokePlay;
    case Deed::ChallengeRound: return feats.endsRound && !feats.isStrokePlay;
    case Deed::TournamentRound: return round.IsComplete() && !round.tournamentId.empty();
    case Deed::BattleRound: return round.IsComplete() && !round.battleId.empty();
    case Deed::Birdie: return feats.isBirdie;
    case Deed::BirdieOrBetter: return feats.isBirdie || feats.isEagle;  // an ace is one of these
    case Deed::UnderPar: return feats.isUnderPar;
    case Deed::ChipIn: return feats.isChipIn;
    case Deed::OnePutt: return feats.isOnePutt;
    // A goal without a distance reads as 0 and is raised to 1 foot. Otherwise holes without a
    // holed putt, whose length is 0, would count.
    case Deed::LongPutt: return feats.puttLength >= std::max(std::atof(GoalSetting(goal, "DistanceFt").c_str()), 1.0);
    // The progress is the longest row so far. With a progress of 2, a new row counts again only at
    // its third birdie, when CountFeats raises the progress to 3.
    case Deed::BirdiesInARow: return feats.birdiesInARow > goal.attribute("Progress").as_int();
    // Coin games are counted by CountCoinGame, so a finished hole never advances these goals.
    case Deed::CoinGame:
    case Deed::CoinGameWon:
    case Deed::Elsewhere:
    case Deed::None: break;
  }
  return false;
}

// The weekly goal keeps counting on the clubs' leaderboard after the player has reached it.
void CountForClubGoals(World& world, Player& player, const Round& round, const Feats& feats) {
  for (const auto goal : EachClubGoal(world, player)) {
    if (!CountsFor(goal, round, feats)) continue;
    if (goal.parent().name() == std::string("WeeklyGoals")) CountForClub(world, ClubBoard::Goal, player, 1);
    AdvanceClubGoal(world, player, goal);
  }
}

// Achievements for a course count its rounds, or keep the best score of its full rounds.
void CountRoundOnCourse(const World& world, Player& player, const Round& round) {
  const auto& definitions = LoadAchievements(world);
  for (const auto achievement : definitions.first_child().children()) {
    // Without a trigger for this course the node is null and its name empty, so neither kind below
    // matches.
    const auto trigger = achievement.child("triggers").find_child_by_attribute("Course", round.courseId.c_str());
    const std::string id = achievement.attribute("id").value(), kind = trigger.name();
    if (kind == "RoundScorePosted") AddToAchievement(world, player, id, 1);
    if (kind == "TotalScoreUpdate" && round.cards.size() == 18)
      AddToAchievement(world, player, id, round.TotalStrokes());
  }
}

}  // namespace

void CountFeats(World& world, Player& player, const Round& round) {
  // Holes that only decide a tie count towards nothing here, not even the totals.
  if (!round.Counts() || round.cards[round.current].IsDecider()) return;
  CountHole(world, player, round);
  const Feats feats = FeatsOf(round);
  for (const auto goal : EachGoal(world, player)) {
    if (CountsFor(goal, round, feats)) SetGoalProgress(player, goal, goal.attribute("Progress").as_int() + 1);
  }
  if (round.IsRanked()) CountForClubGoals(world, player, round, feats);
  // One hole can bring several of these, so each is checked on its own.
  for (const auto& [id, happened] : {std::pair{"BIRDIE_COUNT", feats.isBirdie},
                                     {"EAGLE_COUNT", feats.isEagle},
                                     {"HIO_COUNT", feats.isAce},
                                     {"ONE_PUTT_COUNT", feats.isOnePutt},
                                     {"CHIP_IN_COUNT", feats.isChipIn}}) {
    if (happened) AddToAchievement(world, player, id, 1);
  }
  if (!feats.endsRound || !feats.isStrokePlay || !round.IsRanked()) return;
  CountRoundOnCourse(world, player, round);
  // Scales the score to eighteen holes: 40 strokes over nine become 80. Multiplying before the
  // integer division keeps the precision; a remaining fraction is cut off.
  RaiseTierIfDue(world, player, round.TotalStrokes() * 18 / static_cast<int>(round.cards.size()));
}

void CountCoinGame(const World& world, Player& player, int roomFee, bool hasWon) {
  const std::string room = std::to_string(roomFee);
  for (const auto goal : EachGoal(world, player)) {
    const Deed deed = DeedOf(goal.attribute("GoalType").value());
    // A won game also counts for goals that only ask for playing.
    const bool counts = deed == Deed::CoinGame || (hasWon && deed == Deed::CoinGameWon);
    if (counts && Allows(goal, "CoinRoom", room))
      SetGoalProgress(player, goal, goal.attribute("Progress").as_int() + 1);
  }
  // The goals above can advance after a loss, but the achievements below require a win.
  if (!hasWon) return;
  AddToAchievement(world, player, "TO_THE_VICTOR", 1);
  const auto& definitions = LoadAchievements(world);
  for (const auto achievement : definitions.first_child().children()) {
    // Matches only a "RoundComplete" trigger that names this room; one without a room is passed
    // over, unlike a goal, where a missing room allows any.
    if (achievement.child("triggers").find_child_by_attribute("RoundComplete", "CoinRoom", room.c_str()))
      AddToAchievement(world, player, achievement.attribute("id").value(), 1);
  }
}

}  // namespace localserver
