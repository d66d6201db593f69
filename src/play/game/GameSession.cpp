#include "play/game/GameSession.h"

std::shared_ptr<PlayerGameSession> GameSession::FindPlayerGameSessionByPlayerId(const std::string& playerId) const {
  for (const auto& session : playerGameSessions) {
    if (session->player->userId == playerId) return session;
  }
  return nullptr;
}
