#pragma once
#include <array>
#include <memory>
#include <string>
#include <vector>

#include "multiplayer/game/TeamGameSession.h"

struct PlayerGameSession;

// Teams and player order of the current game. Functions return null if nothing is found.
namespace GameModeTeamLogic {
std::shared_ptr<TeamGameSession> FindTeamSessionByUserId(const std::string& userId);
std::shared_ptr<TeamGameSession> FindOpponentTeamSessionByUserId(const std::string& userId);
std::shared_ptr<TeamGameSession> ActiveTeamGameSession();
bool IsLocalPlayerOnActivePlayersTeam();
bool IsNextAltShotPlayer();  // the signed-in player plays their team's next stroke, once it is their team's turn
std::vector<std::shared_ptr<PlayerGameSession>> StandardPlayers();         // the signed-in player first
std::array<std::shared_ptr<PlayerGameSession>, 4> AltShotPlayersByTeam();  // Green, then Gold; may contain null
std::string TeamIdString(std::string_view teamId);                         // for display
}  // namespace GameModeTeamLogic
