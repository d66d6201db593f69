#pragma once
#include "net/api/multiplayer/GetSavedGameRequest.h"
#include "net/transport/game/GameServerRequest.h"

// Nothing in the game uses it yet.
class GetSavedVelmoraGameRequest final : public GameServerRequest<SavedGameResponse<SavedMultiplayerGame>> {
 public:
  GetSavedVelmoraGameRequest() : GameServerRequest("getactivevelmoragame") {}
};
