#pragma once
#include "state/game/GameSession.h"

// Shortcuts to the game being played.
namespace GameSessionLogic {
const std::shared_ptr<GameSession>& ActiveGameSession();
bool IsMultiplayer();
bool ActiveHoleIsOnGreen();  // the ball lies on the green or its fringe, and there is a map of that green
}  // namespace GameSessionLogic
