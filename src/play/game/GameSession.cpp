/*
 * Looks up players and holes of a game, giving null when nothing fits, and computes the local
 * gear's stats on first use.
 */
#include "play/game/GameSession.h"

#include "shop/gear/GearLogic.h"

std::shared_ptr<PlayerGameSession> GameSession::FindPlayerGameSessionByPlayerId(const std::string& playerId) const {
  for (const auto& session : playerGameSessions) {
    if (session->player->userId == playerId) return session;
  }
  return nullptr;
}

const std::vector<GearDef::GearStats>& GameSession::LocalPlayerGearStats() {
  if (!localPlayerGearStats) localPlayerGearStats = GearLogic::ComputeEquippedGearStats();
  // The reference points into this session and must not outlive it.
  return *localPlayerGearStats;
}

std::shared_ptr<HoleSession> GameSession::ActiveHoleSession() const {
  const auto index = std::size_t(currentHoleIndex);
  // With 18 holes, indices 0 to 17 give a hole, while -1 and 18 give null.
  return currentHoleIndex >= 0 && index < holeSessions.size() ? holeSessions[index] : nullptr;
}
