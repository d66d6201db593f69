/*
 * Passes questions about the active game to GameLogic; the green counts only when a session, its
 * hole data and a green mini map all exist.
 */
#include "play/game/session/GameSessionLogic.h"

#include "play/game/GameLogic.h"
#include "play/world/course/HoleData.h"

const std::shared_ptr<GameSession>& GameSessionLogic::ActiveGameSession() { return GameLogic::ActiveGameSession(); }

bool GameSessionLogic::IsMultiplayer() { return GameLogic::IsMultiplayer(); }

bool GameSessionLogic::ActiveHoleIsOnGreen() {
  const auto& game = ActiveGameSession();
  return game && game->activeHoleData && game->activeHoleData->greenMiniMapTexture && GameLogic::IsOnGreen(true);
}
