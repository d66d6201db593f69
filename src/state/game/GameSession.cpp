#include "state/game/GameSession.h"

#include <algorithm>

#include "multiplayer/game/TeamGameSession.h"
#include "net/records/NextShotPotential.h"
#include "play/world/HoleSession.h"
#include "shop/equipment/OwnedEquipmentData.h"
#include "shop/gear/GearLogic.h"
#include "state/game/HIOChallengeData.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/game/session/StrokePlayType.h"
#include "state/player/Player.h"

namespace {
template <class Session, class Condition>
std::shared_ptr<Session> FirstSession(const std::vector<std::shared_ptr<Session>>& sessions, Condition condition) {
  const auto found = std::ranges::find_if(sessions, [&](const auto& session) { return condition(*session); });
  return found == sessions.end() ? nullptr : *found;
}
}  // namespace

GameSession::GameSession() : nextShotPotential(NextShotPotential::Regular) {}
GameSession::~GameSession() = default;

bool GameSession::IsTournament() const {
  return !tournamentId.empty() && tournamentId != "00000000-0000-0000-0000-000000000000";
}

std::size_t GameSession::CountHoles() const {
  const auto decidesTie = [](const auto& hole) { return hole->isTieBreakHole || hole->isExtraHole; };
  return holeSessions.size() - std::size_t(std::ranges::count_if(holeSessions, decidesTie));
}

StrokePlayType GameSession::GetStrokePlayType() const {
  const std::size_t holes = CountHoles();
  switch (GetCourseMode()) {
    case CourseMode::Front: return StrokePlayType::Front9;
    case CourseMode::Back: return StrokePlayType::Back9;
    case CourseMode::Full: return StrokePlayType::Full18;
    case CourseMode::Random:
      if (holes == 1) return StrokePlayType::Random1;
      if (holes == 3) return StrokePlayType::Random3;
      // Five and seven random holes have no card of their own, and fit on that of the front nine.
      if (holes == 5 || holes == 7) return StrokePlayType::Front9;
      break;
    case CourseMode::Hole:
      if (holes == 1) return StrokePlayType::Hole1;
      if (holes == 3) return StrokePlayType::Hole3;
      if (holes == 9) return StrokePlayType::Hole9;
      break;
  }
  throw std::invalid_argument("Unexpected value for CourseMode: " + NameOf(GetCourseMode()));
}

std::shared_ptr<HoleSession> GameSession::ActiveHoleSession() const {
  const auto index = std::size_t(currentHoleIndex);
  return currentHoleIndex >= 0 && index < holeSessions.size() ? holeSessions[index] : nullptr;
}

std::shared_ptr<Player> GameSession::ActivePlayer() const {
  return activePlayerGameSession ? activePlayerGameSession->player : nullptr;
}

void GameSession::SetActivePlayer(const Player& player) {
  activePlayerGameSession = FindPlayerGameSessionByPlayerId(player.userId);
}

PlayerHoleSession& GameSession::ActivePlayerHoleSession() const { return CurrentHoleOf(*activePlayerGameSession); }

std::shared_ptr<TeamGameSession> GameSession::ActiveTeamSession() const {
  const auto player = ActivePlayer();
  return player ? FindTeamSessionByUserId(player->userId) : nullptr;
}

PlayerHoleSession* GameSession::ActiveTeamHoleSession() const {
  const auto team = ActiveTeamSession();
  return team ? &CurrentHoleOf(*team) : nullptr;
}

std::shared_ptr<PlayerGameSession> GameSession::FindPlayerGameSessionByPlayerId(const std::string& playerId) const {
  return FirstSession(playerGameSessions, [&](const auto& session) { return session.player->userId == playerId; });
}

int GameSession::FindPlayerIndexByPlayerId(const std::string& playerId) const {
  const auto found = std::ranges::find(playerGameSessions, FindPlayerGameSessionByPlayerId(playerId));
  return found == playerGameSessions.end() ? -1 : int(found - playerGameSessions.begin());
}

std::shared_ptr<PlayerGameSession> GameSession::FindTeammateSessionByUserId(const std::string& userId) const {
  const auto team = FindTeamSessionByUserId(userId);
  if (!team) return nullptr;
  for (const std::string& other : team->teammateUserIds) {
    if (other != userId) return FindPlayerGameSessionByPlayerId(other);
  }
  return nullptr;
}

std::shared_ptr<TeamGameSession> GameSession::FindTeamSessionByTeamId(const std::string& teamId) const {
  return FirstSession(teamGameSessions, [&](const auto& team) { return team.teamId == teamId; });
}

std::shared_ptr<TeamGameSession> GameSession::FindTeamSessionByUserId(const std::string& userId) const {
  return FirstSession(teamGameSessions,
                      [&](const auto& team) { return std::ranges::count(team.teammateUserIds, userId) > 0; });
}

const HIOHole* GameSession::FindHioChallenge(const std::string& holeId, const std::string& teeId) const {
  for (const auto& hole : hioHoles) {
    if (hole.holeId == holeId && hole.teeId == teeId) return &hole;
  }
  return nullptr;
}

void GameSession::AddPlayerGameSession(std::shared_ptr<PlayerGameSession> session) {
  playerGameSessions.push_back(std::move(session));
}

void GameSession::RemovePlayerGameSession(const std::shared_ptr<PlayerGameSession>& session) {
  const auto found = std::ranges::find(playerGameSessions, session);
  if (found != playerGameSessions.end()) playerGameSessions.erase(found);
}

void GameSession::AddTeamGameSession(std::shared_ptr<TeamGameSession> session) {
  teamGameSessions.push_back(std::move(session));
}

bool GameSession::MoreThanOnePlayer() const {
  return std::ranges::count_if(playerGameSessions, [](const auto& session) { return !session->isForfeited; }) > 1;
}

const std::vector<GearStats>& GameSession::LocalPlayerGearStats() {
  if (!localPlayerGearStats) {
    localPlayerGearStats = std::make_shared<std::vector<GearStats>>(GearLogic::ComputeEquippedGearStats());
  }
  return *localPlayerGearStats;
}
