/*
 * Deletes a saved multiplayer game, identified by fields the caller fills in before sending. The
 * reply shares its type with GetSavedMpGameRequest.
 */
#pragma once
#include "net/api/multiplayer/GetSavedGameRequest.h"
#include "net/transport/game/GameServerRequest.h"

class DeleteSavedGameRequest final : public GameServerRequest<SavedGameResponse<SavedMultiplayerGame>> {
 public:
  std::optional<std::string> gameName;
  std::string gameStateId;
  bool returnResult = false;

  DeleteSavedGameRequest() : GameServerRequest("DeleteSavedGame") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
