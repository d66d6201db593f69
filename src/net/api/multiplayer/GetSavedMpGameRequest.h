/*
 * Fetches the saved multiplayer game, reusing SavedGameResponse with another game type.
 */
#pragma once
#include "net/api/multiplayer/GetSavedGameRequest.h"

// The player's interrupted multiplayer game.
class GetSavedMpGameRequest final : public GameServerRequest<SavedGameResponse<SavedMultiplayerGame>> {
 public:
  GetSavedMpGameRequest() : GameServerRequest("GetSavedMpGame") {}
};
