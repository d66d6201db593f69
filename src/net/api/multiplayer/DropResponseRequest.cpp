#include "net/api/multiplayer/DropResponseRequest.h"

void DropResponseRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("GameId", gameId);
  parameters.Add("DropId", dropId);
  parameters.Add("isAccepted", dropAccepted);
}
