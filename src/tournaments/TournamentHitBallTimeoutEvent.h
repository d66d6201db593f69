#pragma once
#include "net/events/BaseEvent.h"
#include "net/records/Scores.h"

// The player took too long over a shot of a tournament.
struct TournamentHitBallTimeoutEvent : BaseEvent {
  std::string userId;
  std::int32_t penaltyShot = 0, remainingTries = 0;
  std::int32_t distanceToPin = 0;  // in hundredths of a foot
  std::string lastCompletedShotFinishSurface;
  bool isPlayerHoleComplete = false, isHoleComplete = false, isGameComplete = false;
  std::vector<HoleScore> holeScores;
  std::vector<TotalScore> totalScores;
  void Fields(XmlFields& f) override;
};
