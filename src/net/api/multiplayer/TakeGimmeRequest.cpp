#include "net/api/multiplayer/TakeGimmeRequest.h"

void TakeGimmeRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("GameId", gameId);
  parameters.Add("HoleNumber", holeNumber);
}
