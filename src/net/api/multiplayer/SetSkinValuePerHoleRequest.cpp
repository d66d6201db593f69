/*
 * Writes the stake and the id of its game as parameters.
 */
#include "net/api/multiplayer/SetSkinValuePerHoleRequest.h"

void SetSkinValuePerHoleRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("Credits", credits);
  parameters.Add("GameId", gameId);
}
