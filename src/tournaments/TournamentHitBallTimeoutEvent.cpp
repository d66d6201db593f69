#include "tournaments/TournamentHitBallTimeoutEvent.h"

void TournamentHitBallTimeoutEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("UserId", userId);
  f.Attribute("PenaltyShot", penaltyShot);
  f.Attribute("RemainingTries", remainingTries);
  f.Attribute("DistanceToPin", distanceToPin);
  f.Attribute("LastCompletedShotFinishSurface", lastCompletedShotFinishSurface);
  f.Attribute("IsPlayerHoleComplete", isPlayerHoleComplete);
  f.Attribute("IsHoleComplete", isHoleComplete);
  f.Attribute("IsGameComplete", isGameComplete);
  f.List("HoleScores", "e", holeScores);
  f.List("TotalScores", "e", totalScores);
}
