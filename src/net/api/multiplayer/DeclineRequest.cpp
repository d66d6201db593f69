/*
 * Writes the declined stake as "Credits", followed by the game id.
 */
#include "net/api/multiplayer/DeclineRequest.h"

void DeclineRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("Credits", credits);
  parameters.Add("GameId", gameId);
}
