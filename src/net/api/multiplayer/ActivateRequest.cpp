/*
 * Adds the join parameters and looks up actors in the reply.
 */
#include "net/api/multiplayer/ActivateRequest.h"

#include "engine/data/FindFirst.h"
#include "net/transport/game/RequestParameters.h"

void ActivateRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("Values", RavorerActorData::kValues);
  // Omitted, not sent as false, when canModerate is false.
  if (canModerate) parameters.Add("Moderator", true);
}

// Dereferences response, so a reply must have arrived first.
const RavorerActorData* ActivateRequest::FindActorDataByActorNum(std::int32_t actorNum) const {
  return FindFirst(response->actors, &RavorerActorData::actorNum, actorNum);
}
