#include "play/shot/ShotClock.h"

#include "engine/object/Waits.h"
#include "net/api/game/HitBallClientTimeoutRequest.h"
#include "net/transport/RequestHandler.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"

namespace ShotClock {
Routine WaitUntilRunOut() {
  const auto game = GameLogic::ActiveGameSession();
  const auto& deadline = game->activeShotTimeoutExpirationUtc;
  while (deadline && DateTime::UtcNow() < *deadline) co_await NextFrame();
}

Routine ReportTimeout() { return RequestHandler::Execute(New<HitBallClientTimeoutRequest>(GameLogic::Game().gameId)); }
}  // namespace ShotClock
