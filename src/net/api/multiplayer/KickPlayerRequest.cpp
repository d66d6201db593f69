#include "net/api/multiplayer/KickPlayerRequest.h"

void KickPlayerRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("ActorNr", actorNr);
  parameters.Add("Status", status);
}
