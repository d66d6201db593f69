/*
 * Answers questions about teams and playing order from the current game session. The lookups by
 * user id find a team, and the checks for the active team and the next alternate shot apply them
 * to the signed-in player. Without a game session the team lookups return null, whereas
 * StandardPlayers and AltShotPlayersByTeam read the session directly and need one to exist.
 */
#include "multiplayer/game/GameModeTeamLogic.h"

#include <algorithm>

#include "core/strings/StringTable.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"

namespace {
std::string LocalUserId() { return PlayerLogic::CurrentPlayer() ? PlayerLogic::CurrentPlayer()->userId : ""; }
}  // namespace

namespace GameModeTeamLogic {
std::shared_ptr<TeamGameSession> FindTeamSessionByUserId(const std::string& userId) {
  return GameLogic::HasGameSession() ? GameLogic::Game().FindTeamSessionByUserId(userId) : nullptr;
}

std::shared_ptr<TeamGameSession> FindOpponentTeamSessionByUserId(const std::string& userId) {
  const auto own = FindTeamSessionByUserId(userId);
  if (!own) return nullptr;
  const auto& teams = GameLogic::Game().teamGameSessions;
  // Takes the first team with a different id, so the answer is only unambiguous with two teams.
  const auto other = std::ranges::find_if(teams, [&](const auto& team) { return team->teamId != own->teamId; });
  return other == teams.end() ? nullptr : *other;
}

std::shared_ptr<TeamGameSession> ActiveTeamGameSession() {
  return GameLogic::HasGameSession() ? GameLogic::Game().ActiveTeamSession() : nullptr;
}

bool IsLocalPlayerOnActivePlayersTeam() {
  const auto active = ActiveTeamGameSession();
  return active && active == FindTeamSessionByUserId(LocalUserId());
}

// The partners alternate shots, and also the tee shots from hole to hole.
bool IsNextAltShotPlayer() {
  const auto team = FindTeamSessionByUserId(LocalUserId());
  if (!team || IsLocalPlayerOnActivePlayersTeam()) return false;
  const GameSession& game = GameLogic::Game();
  // The lowest bits of hole index and team score choose the partner: at index 1 with score 2, 1 ^
  // 2 is 3 and the last bit gives partner 1. One stroke later, 1 ^ 3 is 2 and partner 0 is due.
  const auto next = std::size_t((game.currentHoleIndex ^ game.CurrentHoleOf(*team).score) & 1);
  return next < team->teammateUserIds.size() && team->teammateUserIds[next] == LocalUserId();
}

std::vector<std::shared_ptr<PlayerGameSession>> StandardPlayers() {
  auto players = GameLogic::Game().playerGameSessions;
  const auto own = std::ranges::find_if(players, [](const auto& one) { return one->player->userId == LocalUserId(); });
  // Moves one entry to the front and keeps the order of the rest: A, B, C with C as the signed-in
  // player becomes C, A, B. The list is a copy, so the game keeps its own order.
  if (own != players.end()) std::rotate(players.begin(), own, own + 1);
  return players;
}

std::array<std::shared_ptr<PlayerGameSession>, 4> AltShotPlayersByTeam() {
  std::array<std::shared_ptr<PlayerGameSession>, 4> players;
  const GameSession& game = GameLogic::Game();
  for (std::size_t place = 0; place < players.size(); ++place) {
    const auto team = game.FindTeamSessionByTeamId(place < 2 ? TeamGameSession::GREEN_ID : TeamGameSession::GOLD_ID);
    // Place 3 is the second partner of Gold, as 3 % 2 is 1. A missing team or partner leaves null
    // at its place, so the others don't move up.
    if (!team || team->teammateUserIds.size() <= place % 2) continue;
    players[place] = game.FindPlayerGameSessionByPlayerId(team->teammateUserIds[place % 2]);
  }
  return players;
}

std::string TeamIdString(std::string_view teamId) {
  return StringTable::GetExpandedString(teamId == TeamGameSession::GREEN_ID ? "Lobby.Alt.TeamGreen"
                                                                            : "Lobby.Alt.TeamGold");
}
}  // namespace GameModeTeamLogic
