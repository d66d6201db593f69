#pragma once
#include "net/api/multiplayer/GetSavedGameRequest.h"

// The game that the player left with others.
class GetSavedMpGameRequest final : public GameServerRequest<SavedGameResponse<SavedMultiplayerGame>> {
 public:
  GetSavedMpGameRequest() : GameServerRequest("GetSavedMpGame") {}
};
