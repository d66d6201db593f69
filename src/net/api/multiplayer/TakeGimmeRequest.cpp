/*
 * Writes the game and the hole that identify where the gimme is taken.
 */
#include "net/api/multiplayer/TakeGimmeRequest.h"

#include "net/transport/game/RequestParameters.h"

void TakeGimmeRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("GameId", gameId);
  parameters.Add("HoleNumber", holeNumber);
}
