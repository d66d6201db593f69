/*
 * Passes questions about the active game on to GameLogic and adds a check for the green map.
 */
#include "state/game/session/GameSessionLogic.h"

#include "play/world/course/HoleData.h"
#include "state/game/GameLogic.h"

const std::shared_ptr<GameSession>& GameSessionLogic::ActiveGameSession() { return GameLogic::ActiveGameSession(); }

bool GameSessionLogic::IsMultiplayer() { return GameLogic::IsMultiplayer(); }

bool GameSessionLogic::ActiveHoleIsOnGreen() {
  const auto& game = ActiveGameSession();
  // The order matters: game and hole data may both be null.
  return game && game->activeHoleData && game->activeHoleData->greenMiniMapTexture && GameLogic::IsOnGreen(true);
}
