/*
 * Keeps the shot sessions of a venue's game in a map by user id. AddShotSession first asks
 * CanAddPlayer, then rebuilds the total and the milestones from shots played earlier. The getters
 * hand out the stored shared pointers, so a holder sees later changes and keeps a session alive
 * even after ClearShotSessions. A failed lookup gives null, which callers must check.
 */
#include "venue/VelmoraGameSession.h"

#include <algorithm>

#include "core/logging/DebugUtils.h"
#include "engine/data/Text.h"
#include "services/ErrorTrackingManager.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"
#include "venue/VelMoraLogic.h"

// Appends before it drops the oldest score: 10, 20, 30 followed by 40 leaves 20, 30, 40.
void VelmoraShotSession::AddToShotSequence(std::int32_t score) {
  constexpr std::size_t remembered = 3;
  currentSequence.push_back(score);
  if (currentSequence.size() > remembered) currentSequence.erase(currentSequence.begin());
}

std::shared_ptr<Player> VelmoraGameSession::ActivePlayer() const { return activePlayerGameSession->player; }

VelmoraShots VelmoraGameSession::ShotSession() const {
  const auto& player = PlayerLogic::CurrentPlayer();
  return player ? GetShotSession(player->userId) : nullptr;
}

VelmoraShots VelmoraGameSession::GetShotSession(const std::string& userId) const {
  const auto found = playerShotSessions.find(userId);
  if (found != playerShotSessions.end()) return found->second;
  const std::string fault = "Player shot session not found for user: " + userId;
  DebugUtils::LogWarning(fault);
  ErrorTrackingManager::LeaveBreadcrumb("[VelmoraGameSession] " + fault);
  return nullptr;
}

std::vector<VelmoraShots> VelmoraGameSession::AllShotSessions() const {
  std::vector<VelmoraShots> sessions;
  for (const auto& [userId, session] : playerShotSessions) sessions.push_back(session);
  return sessions;
}

// Players with equal scores are sorted by name in descending order.
std::vector<VelmoraShots> VelmoraGameSession::SortedShotSessions() const {
  auto sessions = AllShotSessions();
  std::ranges::sort(sessions, [](const VelmoraShots& one, const VelmoraShots& other) {
    // Ann with 500, Bob with 300 and Zoe with 500 are sorted as Zoe, Ann, Bob.
    // VelmoraLeaderboardDisplay::Arrange repeats this rule, so change both together.
    if (one->totalScore != other->totalScore) return one->totalScore > other->totalScore;
    return IsBefore(other->player->username, one->player->username);
  });
  return sessions;
}

bool VelmoraGameSession::CanAddPlayer(const Player& player) const {
  if (playerShotSessions.size() >= VelMoraLogic::MaxPlayerCount) {
    DebugUtils::LogWarning("Max player count reached.");
    return false;
  }
  // A second entry is refused because the assignment at the end of AddShotSession would replace
  // the running score.
  if (playerShotSessions.contains(player.userId)) {
    DebugUtils::LogWarning("Player shot session exists for user: " + player.userId);
    return false;
  }
  DebugUtils::LogWarning("Add shot session:" + player.userId);
  return true;
}

void VelmoraGameSession::AddShotSession(const std::shared_ptr<Player>& player) { AddShotSession(player, {}); }
void VelmoraGameSession::AddShotSession(const std::shared_ptr<Player>& player, const VelmoraShotsSoFar& shots) {
  if (!CanAddPlayer(*player)) return;
  const auto session = std::make_shared<VelmoraShotSession>();
  session->player = player;
  for (const auto& shot : shots) {
    // Restored shots have points but no bonus multiplier. They count in CurrentShot, so the player
    // goes on from the right ball.
    session->shotResults.push_back({.shotResult = nullptr, .scoreResult = {shot.score, 0}, .targetResult = {}});
    session->totalScore += shot.score;
  }
  for (const int points : VelMoraLogic::Milestones) {  // Milestones that were reached earlier aren't announced.
    // A player already entered for a milestone stays. With milestones at 100, 200 and 300, a
    // restored total of 250 would fill the first two.
    if (session->totalScore >= points) playerMilestones.try_emplace(points, player->userId);
  }
  playerShotSessions[player->userId] = session;
}

void VelmoraGameSession::ClearShotSessions() {
  playerShotSessions.clear();
  // Entries left here would block those of the next game, as try_emplace doesn't overwrite.
  playerMilestones.clear();
  isOwnBallInTheAir = false;
}

int VelmoraGameSession::FindPlayerIndexByPlayerId(const std::string& playerId) const {
  const auto found = colorData.find(playerId);
  return found == colorData.end() ? -1 : found->second;
}
