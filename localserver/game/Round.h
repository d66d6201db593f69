#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "course/Flight.h"

inline constexpr int kPracticeMode = 2;

struct HoleCard {
  int number = 0;  // on the course
  std::string pinId;
  double windSpeed = 0, windHeading = 0;  // miles per hour, degrees
  int strokes = 0;                        // in a challenge hundredths of a foot
  int putts = 0, penalties = 0;
  bool isComplete = false, hitFairway = false, hitGreenInTime = false;
  int longestPutt = 0, longestDrive = 0;  // feet
};

// One player's game of strokes over some holes.
struct Round {
  std::string gameId;
  std::string courseId, holesText, teeId;  // as the client named them
  std::string tournamentId;                // empty: it counts for none
  int mode = 1, type = 1;
  int actor = 0;  // the player's number among several
  double greenSpeed = 10;
  std::vector<HoleCard> cards;
  std::size_t current = 0;
  std::int64_t startedAt = 0;

  struct Lie {
    Vec3 ball;
    Surface surface = Surface::Tee;
  } lie;
  // How it stood before the last stroke, for a player who takes it back.
  struct Before {
    Lie lie;
    HoleCard card;
    std::size_t current;
  };
  std::optional<Before> before;
  bool hasLoaded = false;  // sees the hole and waits for the others

  HoleCard& Card() { return cards[current]; }
  int TotalStrokes() const {
    int sum = 0;
    for (const auto& card : cards) sum += card.strokes;
    return sum;
  }
  bool IsChallenge() const { return type == 2 || type == 6 || type == 7; }  // one shot a hole: the closest wins
  bool IsComplete() const { return cards.back().isComplete; }
  bool IsOpen() const { return !IsComplete() && mode != kPracticeMode && !actor; }  // can be left and taken up again
};

struct GameCall;

inline constexpr int kNoSavedGame = 1078;

Round& RoundOf(GameCall& call);  // the caller's game; throws GameError when it isn't the one named
const Hole& HoleOf(GameCall& call, const Round& round);
Vec2 PinOf(const Hole& hole, const std::string& id);
void PlaceOnTee(GameCall& call, Round& round);
std::string ToText(Vec3 vector);
