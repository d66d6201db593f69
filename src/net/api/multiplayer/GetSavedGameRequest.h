/*
 * Fetches a saved game; the reply template also serves the multiplayer requests, which differ in
 * the game type.
 */
#pragma once
#include "net/records/SavedGame.h"
#include "net/transport/game/GameServerRequest.h"

template <class Game>
struct SavedGameResponse : BaseResponse {
  // Stays empty until a game is read, so check it before use.
  std::optional<Game> game;
  void Fields(XmlFields& f) {
    BaseResponse::Fields(f);
    f.Element("Game", game);
  }
};

// The player's interrupted single-player game.
class GetSavedGameRequest final : public GameServerRequest<SavedGameResponse<SavedGame>> {
 public:
  GetSavedGameRequest() : GameServerRequest("GetSavedGame") {}
};
