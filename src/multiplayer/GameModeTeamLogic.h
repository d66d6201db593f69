#pragma once
#include "multiplayer/TeamGameSession.h"

// The teams of the game being played.
namespace GameModeTeamLogic {
std::shared_ptr<TeamGameSession> FindTeamSessionByUserId(const std::string& userId);
std::string TeamIdString(std::string_view teamId);  // as players read it
}  // namespace GameModeTeamLogic
