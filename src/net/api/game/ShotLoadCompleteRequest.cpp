#include "net/api/game/ShotLoadCompleteRequest.h"

#include "net/transport/game/RequestParameters.h"

void ShotLoadCompleteRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("GameId", gameId);
  parameters.AddIfSet("GameStateId", gameStateId);
}
