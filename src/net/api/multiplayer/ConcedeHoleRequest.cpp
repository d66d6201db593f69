/*
 * Writes the game, the hole and the user who receives the concession.
 */
#include "net/api/multiplayer/ConcedeHoleRequest.h"

void ConcedeHoleRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("GameId", gameId);
  parameters.Add("HoleNumber", holeNumber);
  parameters.Add("ConcedeReceiverUserId", concedeReceiverUserId);
}
