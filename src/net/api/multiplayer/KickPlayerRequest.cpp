/*
 * Sends the number of the actor to remove and a status.
 */
#include "net/api/multiplayer/KickPlayerRequest.h"

#include "net/transport/game/RequestParameters.h"

void KickPlayerRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("ActorNr", actorNr);
  parameters.Add("Status", status);
}
