#pragma once
#include "core/NotBuilt.h"

// Rules of the game being played.
namespace GameLogic {
bool HasGameSession();
// The ball lies on the green or its fringe.
inline bool DistanceIsInFeet() {
  NotBuilt("where the ball lies");
  return false;
}
// The stroke being prepared is a putt.
inline bool IsPutting() { return false; }
}  // namespace GameLogic
