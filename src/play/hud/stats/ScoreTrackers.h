#pragma once
#include "state/game/session/StrokePlayType.h"

struct PlayerHoleSession;

// Sums a player's holes in the order of the round, the front nine and the back nine apart.
class StrokePlayScoreTracker {
 public:
  static constexpr int kHalfCourseCount = 9;
  struct Sums {
    int distance = 0, fairways = 0, greens = 0, score = 0, par = 0, putts = 0, awarded = 0;
    Sums& operator+=(const Sums& other);
    bool operator==(const Sums&) const = default;
  };

  explicit StrokePlayScoreTracker(StrokePlayType type) : type(type) {}
  // A hole that hasn't been played still adds its par and its distance.
  void ScorePlayerHoleSession(const PlayerHoleSession& hole, int par, int distance);
  Sums Total() const { return Sums(front) += back; }

  Sums front, back;

 private:
  StrokePlayType type;
  int holesScored = 0;
};

// Sums the completed holes of a closest-to-the-hole challenge, in hundredths of a foot.
struct SkillChallengeScoreTracker {
  float score = 0;     // the distances to the pin
  float penalty = 0;   // for where the balls came to rest
  float distance = 0;  // both together

  void ScorePlayerHoleSession(const PlayerHoleSession& hole);
};
