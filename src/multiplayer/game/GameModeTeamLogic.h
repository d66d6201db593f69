#pragma once
#include <array>
#include <memory>
#include <string>
#include <vector>

#include "multiplayer/game/TeamGameSession.h"

struct PlayerGameSession;

// The teams of the game being played, and the order in which its players are listed. What finds nothing answers none.
namespace GameModeTeamLogic {
std::shared_ptr<TeamGameSession> FindTeamSessionByUserId(const std::string& userId);
std::shared_ptr<TeamGameSession> FindOpponentTeamSessionByUserId(const std::string& userId);
std::shared_ptr<TeamGameSession> ActiveTeamGameSession();
bool IsLocalPlayerOnActivePlayersTeam();
bool IsNextAltShotPlayer();  // the signed-in player plays their team's next stroke, once it is their team's turn
std::vector<std::shared_ptr<PlayerGameSession>> StandardPlayers();         // the signed-in player first
std::array<std::shared_ptr<PlayerGameSession>, 4> AltShotPlayersByTeam();  // Green, then Gold; some may be absent
std::string TeamIdString(std::string_view teamId);                         // as players read it
}  // namespace GameModeTeamLogic
