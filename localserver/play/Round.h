#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "play/Flight.h"

namespace localserver {

inline constexpr int kPracticeMode = 2;
inline constexpr int kTraining = 5, kPracticePutting = 11, kWinnersCircle = 12;  // values of Round::type

struct Lie {
  Vec3 ball;
  Surface surface = Surface::Tee;
  int depth = 0;  // percentage of a stroke's length that is lost; clients show it beside the club
};

// One swing at the ball, as the statistics need it.
struct Shot {
  Surface from = Surface::Tee, to = Surface::Tee;
  double length = 0, toPin = 0;  // feet
  std::string region;            // of the swing meter; empty for a conceded putt
  int penalty = 0;               // strokes; in a challenge hundredths of a foot
  bool isHoled = false, isOut = false;

  bool IsPutt() const { return from == Surface::Green; }
  const char* EndId() const { return isHoled ? "Cup" : isOut ? "OB" : SurfaceId(to); }
};

struct HoleCard {
  int number = 0, par = 0;  // on its course
  std::string courseId;     // course that a club's own course has taken the hole from; empty: the round's
  std::string pinId;
  double windSpeed = 0, windHeading = 0;  // miles per hour, degrees
  std::vector<Shot> shots;
  int strokes = 0;  // in a challenge hundredths of a foot
  bool isComplete = false;
  bool isGivenUp = false;                    // conceded or picked up: it can't be won
  bool isCutShort = false;                   // by a concession; the statistics skip the hole
  bool isTieBreak = false, isExtra = false;  // added to a match that was tied
  int wager = 0;                             // credits on the tee shot

  bool IsDecider() const { return isTieBreak || isExtra; }  // only determines the winner
  int Putts() const;
  int Penalties() const;
  bool HitFairway() const;                // with the tee shot
  const Shot* FindShotOntoGreen() const;  // the first
  bool HitGreenInRegulation() const;      // in regulation: with two strokes left for par
};

// Experience points of a round, by the categories that clients show.
struct Earnings {
  int hitBall = 0, completion = 0, holeInOne = 0, video = 0;
  int birdies = 0, eagles = 0, chipIns = 0;  // reported as awards
  int daysInARow = 0, streak = 0;            // on the first round of a day

  // Bonuses in hundredths of a point, as the bonus for a single stroke is less than one point.
  int boosts = 0, club = 0, membership = 0, apparel = 0;
};
inline int WholePoints(int hundredths) { return (hundredths + 50) / 100; }

struct Round {
  std::string gameId;
  std::string courseId, holesText, teeId;  // as the client named them
  std::string tournamentId;                // empty: not part of a tournament
  std::string circleId;                    // of a winners' circle
  std::string battleId;                    // of two clubs
  std::string session;                     // in which a single player started or resumed the round
  int mode = 1, type = 1;
  int actor = 0;   // the player's number in a match; 0: alone
  int device = 0;  // swing device; 0: none
  double greenSpeed = 10;
  bool hasRealisticTerrain = false;
  bool ignoresApparel = false;                 // apparel bonuses are off
  std::string clubSet;                         // that all players of a tournament use; empty: their own clubs
  int shotClock = 0;                           // seconds for each stroke in a tournament; 0: no limit
  int timeoutsLeft = 2;                        // of that clock
  bool hasPass = false, hasSuperPass = false;  // the round counts twice for the player's club
  bool hasArmedClub = false;                   // the pass has counted towards the club's next turf war
  std::vector<HoleCard> cards;
  std::size_t current = 0;
  std::int64_t startedAt = 0;
  Lie lie;
  std::optional<Lie> lieBefore;  // before the last stroke, for a mulligan
  Earnings earnings;
  bool hasLoaded = false;   // the player sees the hole and waits for the others
  bool isForCoins = false;  // coin match; clients send it as practice

  HoleCard& Card() { return cards[current]; }
  const std::string& CourseOf(const HoleCard& card) const { return card.courseId.empty() ? courseId : card.courseId; }
  int TotalStrokes() const;
  bool IsUntouched() const;  // no stroke and no time penalty yet
  bool IsRanked() const { return mode != kPracticeMode; }
  bool Counts() const { return IsRanked() || isForCoins; }  // in the statistics; tiers and clubs need a ranked round
  bool IsChallenge() const { return type == 2 || type == 6 || type == 7; }  // one shot a hole: the closest wins
  bool IsSingleShot() const { return IsChallenge() || type == kWinnersCircle; }
  // Practice putting and training are unscored and have no end.
  bool CountsStrokes() const { return type != kPracticePutting && type != kTraining; }
  bool IsComplete() const { return cards.back().isComplete; }
  bool IsOpen() const { return !IsComplete() && !actor && type != kWinnersCircle; }  // can be left and taken up again
};

class World;
struct GameCall;
struct Player;

Round& RoundOf(GameCall& call);  // the caller's game; throws GameError when it isn't the one named
const Hole& HoleOf(GameCall& call, const Round& round);
std::string CourseNameOf(GameCall& call, const Round& round);
void ReplaceRound(Player& player, std::shared_ptr<Round> next);  // keeps an unfinished ranked round in laidAside
void RestoreRound(const World& world, Player& player);           // resumes the last of laidAside unless a round is open
bool HasOpenRound(const Player& player, const std::string& tournamentId);
Vec2 PinOf(const Hole& hole, const std::string& id);
void PlaceOnTee(GameCall& call, Round& round);
void PaintAhead(GameCall& call, const Round& round);  // renders the player's next views in the background
std::string ToText(Vec3 vector);

}  // namespace localserver
