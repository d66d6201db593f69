/*
 * Sends the game and hole where the ball is picked up.
 */
#include "net/api/multiplayer/PickUpBallRequest.h"

#include "net/transport/game/RequestParameters.h"

void PickUpBallRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("GameId", gameId);
  parameters.Add("HoleNumber", holeNumber);
}
