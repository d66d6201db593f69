#pragma once
#include "net/events/GameEvents.h"

// The player took too long over a shot of a tournament.
struct TournamentHitBallTimeoutEvent : ShotTimeoutEvent {
  std::string ToBreadcrumb() const override;
};
