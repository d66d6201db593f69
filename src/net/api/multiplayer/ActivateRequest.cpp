#include "net/api/multiplayer/ActivateRequest.h"

void ActivateRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("Values", RavorerActorData::kValues);
  if (canModerate) parameters.Add("Moderator", true);
}

const RavorerActorData* ActivateRequest::FindActorDataByActorNum(std::int32_t actorNum) const {
  const auto found = std::ranges::find(response->actors, actorNum, &RavorerActorData::actorNum);
  return found == response->actors.end() ? nullptr : &*found;
}
