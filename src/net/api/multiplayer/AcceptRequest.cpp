/*
 * Writes the stake as "Credits", followed by the game id.
 */
#include "net/api/multiplayer/AcceptRequest.h"

void AcceptRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("Credits", credits);
  parameters.Add("GameId", gameId);
}
