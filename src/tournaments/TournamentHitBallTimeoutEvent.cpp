/*
 * Describes the timeout as one line of text.
 */
#include "tournaments/TournamentHitBallTimeoutEvent.h"

#include "engine/data/Format.h"

std::string TournamentHitBallTimeoutEvent::ToBreadcrumb() const {
  // Calls BaseEvent directly, so text that ShotTimeoutEvent might add is bypassed.
  return Format("{0} userId={1}, remainingTries={2}, holeComplete={3}, gameComplete={4}",
                {BaseEvent::ToBreadcrumb(), userId, remainingTries, isHoleComplete, isGameComplete});
}
