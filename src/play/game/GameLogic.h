#pragma once
#include "core/NotBuilt.h"

struct SavedMultiplayerGame;

// Rules of the game being played.
namespace GameLogic {
// Whether this client can take up a game that was saved with others.
bool IsSavedMpGameVisibleOnMobile(const SavedMultiplayerGame& game);

bool HasGameSession();
bool IsActiveVelMoraGame();  // in a venue's bay, and not over
bool IsTraining();           // the tutorial's driving range
// The ball lies on the green or its fringe.
inline bool DistanceIsInFeet() {
  NotBuilt("where the ball lies");
  return false;
}
// The stroke being prepared is a putt.
inline bool IsPutting() { return false; }
}  // namespace GameLogic
