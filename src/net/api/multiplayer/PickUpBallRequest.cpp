#include "net/api/multiplayer/PickUpBallRequest.h"

void PickUpBallRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("GameId", gameId);
  parameters.Add("HoleNumber", holeNumber);
}
