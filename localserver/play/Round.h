#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "play/Flight.h"

inline constexpr int kPracticeMode = 2;
inline constexpr int kTraining = 5, kPracticePutting = 11, kWinnersCircle = 12;  // among the types of games

struct Lie {
  Vec3 ball;
  Surface surface = Surface::Tee;
  int depth = 0;  // per cent of a stroke's length that it takes, as the player reads beside the club
};

// One swing at the ball, as the statistics need it.
struct Shot {
  Surface from = Surface::Tee, to = Surface::Tee;
  double length = 0, toPin = 0;  // feet
  std::string region;            // of the swing meter; none for a putt that was given
  int penalty = 0;               // strokes; in a challenge hundredths of a foot
  bool isHoled = false, isOut = false;

  bool IsPutt() const { return from == Surface::Green; }
  const char* EndId() const { return isHoled ? "Cup" : isOut ? "OB" : SurfaceId(to); }
};

struct HoleCard {
  int number = 0, par = 0;  // on its course
  std::string courseId;     // on a course made of others' holes, the one it lies on; empty: the round's
  std::string pinId;
  double windSpeed = 0, windHeading = 0;  // miles per hour, degrees
  std::vector<Shot> shots;
  int strokes = 0;  // in a challenge hundredths of a foot
  bool isComplete = false;
  bool isGivenUp = false;                    // conceded or picked up: it can't be won
  bool isCutShort = false;                   // by a concession: its strokes tell nothing
  bool isTieBreak = false, isExtra = false;  // added because a game with others was level
  int wager = 0;                             // credits on the tee shot

  bool IsDecider() const { return isTieBreak || isExtra; }  // it only says who wins
  int Putts() const;
  int Penalties() const;
  bool HitFairway() const;                // with the tee shot
  const Shot* FindShotOntoGreen() const;  // the first
  bool HitGreenInTime() const;            // with two strokes to spare
};

// What a round has earned, by the names under which the client is told.
struct Earnings {
  int hitBall = 0, completion = 0, holeInOne = 0, video = 0;
  int birdies = 0, eagles = 0, chipIns = 0;  // told as awards
  int daysInARow = 0, streak = 0;            // on the first round of a day

  // What the player's boosts, club, membership and apparel add, in hundredths: a stroke brings less than a point more.
  int boosts = 0, club = 0, membership = 0, apparel = 0;
};
inline int WholePoints(int hundredths) { return (hundredths + 50) / 100; }

// One player's game of strokes over some holes.
struct Round {
  std::string gameId;
  std::string courseId, holesText, teeId;  // as the client named them
  std::string tournamentId;                // empty: it counts for none
  std::string circleId;                    // of a winners' circle
  std::string battleId;                    // of two clubs
  std::string session;                     // in which it was begun or taken up, by a player who is alone
  int mode = 1, type = 1;
  int actor = 0;   // the player's number among several
  int device = 0;  // that its strokes are swung with; 0: none
  double greenSpeed = 10;
  bool hasRealisticTerrain = false;
  bool ignoresApparel = false;                 // what the players wear helps none of their strokes
  std::string clubSet;                         // that everybody plays with in a tournament; empty: their own
  int shotClock = 0;                           // seconds for each stroke in a tournament; 0: no limit
  int timeoutsLeft = 2;                        // of that clock
  bool hasPass = false, hasSuperPass = false;  // it counts twice for the player's club
  bool hasArmedClub = false;                   // The pass has brought the club nearer to a turf war.
  std::vector<HoleCard> cards;
  std::size_t current = 0;
  std::int64_t startedAt = 0;
  Lie lie;
  std::optional<Lie> lieBefore;  // the last stroke, for a player who takes it back
  Earnings earnings;
  bool hasLoaded = false;   // sees the hole and waits for the others
  bool isForCoins = false;  // a match, which clients send as practice

  HoleCard& Card() { return cards[current]; }
  const std::string& CourseOf(const HoleCard& card) const { return card.courseId.empty() ? courseId : card.courseId; }
  int TotalStrokes() const;
  bool IsUntouched() const;  // no stroke was played, nor counted for taking too long
  bool IsRanked() const { return mode != kPracticeMode; }
  bool Counts() const { return IsRanked() || isForCoins; }  // for the player; tiers and clubs ask for ranked ones
  bool IsChallenge() const { return type == 2 || type == 6 || type == 7; }  // one shot a hole: the closest wins
  bool IsSingleShot() const { return IsChallenge() || type == kWinnersCircle; }
  // A stroke there is for learning: it changes no score, and there is no end.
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
void ReplaceRound(Player& player, std::shared_ptr<Round> next);  // One that counts is laid aside for it.
void RestoreRound(const World& world, Player& player);           // Nothing else goes on: it waits again.
bool HasOpenRound(const Player& player, const std::string& tournamentId);
Vec2 PinOf(const Hole& hole, const std::string& id);
void PlaceOnTee(GameCall& call, Round& round);
void PaintAhead(GameCall& call, const Round& round);  // what the player will see next; returns at once
std::string ToText(Vec3 vector);
