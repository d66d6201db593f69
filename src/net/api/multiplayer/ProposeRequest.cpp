/*
 * Writes the offered stake as "Credits", followed by the game id.
 */
#include "net/api/multiplayer/ProposeRequest.h"

void ProposeRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("Credits", credits);
  parameters.Add("GameId", gameId);
}
