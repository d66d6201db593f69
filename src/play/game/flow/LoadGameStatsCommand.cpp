/*
 * Requests the current game's statistics and hands a successful reply to `StatLogic`, leaving the
 * outcome in `isLoaded` for the caller.
 */
#include "play/game/flow/LoadGameStatsCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/game/GetStatsInGameRequest.h"
#include "net/transport/Send.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/StatLogic.h"

// No RunWithSuspend: the reply is handled even while the command is suspended.
void LoadGameStatsCommand::OnRun() { StartRoutine(RunWithExit(LoadStats())); }

Routine LoadGameStatsCommand::LoadStats() {
  // The session is kept from here on, so the reply updates the game it was requested for.
  const auto game = GameLogic::ActiveGameSession();
  const auto request = New<GetStatsInGameRequest>(game->gameId);
  isLoaded = co_await Send(this, request, StringTable::GetString("webrequest.getgamestats"));
  if (isLoaded) StatLogic::UpdateGameSessionStats(*game, *request->response);
}
