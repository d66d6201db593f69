/*
 * Finds a user's team in the active game, and turns team ids into localized names. Without an
 * active game the lookup returns null.
 */
#include "multiplayer/GameModeTeamLogic.h"

#include "account/session/SessionLogic.h"
#include "core/strings/StringTable.h"
#include "play/game/GameSession.h"

std::shared_ptr<TeamGameSession> GameModeTeamLogic::FindTeamSessionByUserId(const std::string& userId) {
  const auto& game = SessionLogic::ActiveGameSession();
  return game ? game->FindTeamSessionByUserId(userId) : nullptr;
}

std::string GameModeTeamLogic::TeamIdString(std::string_view teamId) {
  // Every id other than GREEN_ID gets the gold name, so an unknown id does too.
  return StringTable::GetExpandedString(teamId == TeamGameSession::GREEN_ID ? "Lobby.Alt.TeamGreen"
                                                                            : "Lobby.Alt.TeamGold");
}
