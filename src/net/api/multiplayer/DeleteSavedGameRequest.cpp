/*
 * Sends the saved game's state id, its name if set, and whether to return the result.
 */
#include "net/api/multiplayer/DeleteSavedGameRequest.h"

#include "net/transport/game/RequestParameters.h"

void DeleteSavedGameRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.AddIfSet("Name", gameName);
  parameters.Add("GameStateId", gameStateId);
  parameters.Add("ReturnResult", returnResult);
}
