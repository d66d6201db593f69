/*
 * Sends the constant RavorerActorData::kValues as "Values", the one parameter added here.
 */
#include "net/api/clubs/TurfWarActivateRequest.h"

#include "net/records/ActorData.h"
#include "net/transport/game/RequestParameters.h"

void TurfWarActivateRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("Values", RavorerActorData::kValues);
}
