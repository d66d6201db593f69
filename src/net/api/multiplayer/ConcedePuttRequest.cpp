/*
 * Writes the game, the hole and the user who receives the conceded putt.
 */
#include "net/api/multiplayer/ConcedePuttRequest.h"

void ConcedePuttRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("GameId", gameId);
  parameters.Add("HoleNumber", holeNumber);
  parameters.Add("ConcedeReceiverUserId", concedeReceiverUserId);
}
