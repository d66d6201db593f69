#pragma once
#include "net/api/multiplayer/GetSavedGameRequest.h"
#include "net/transport/game/GameServerRequest.h"

class GetSavedVelmoraGameRequest final : public GameServerRequest<SavedGameResponse<SavedMultiplayerGame>> {
 public:
  GetSavedVelmoraGameRequest() : GameServerRequest("getactivevelmoragame") {}
};
