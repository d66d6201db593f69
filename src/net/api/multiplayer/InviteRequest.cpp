/*
 * Sends the message, the reservation flag and the invited actors.
 */
#include "net/api/multiplayer/InviteRequest.h"

#include "net/transport/game/RequestParameters.h"

void InviteRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("Msg", msg);
  parameters.Add("Reserve", reserveSlot);
  // Two actors become "Actors_0" and "Actors_1"; none adds nothing.
  for (std::size_t i = 0; i < actors.size(); ++i) parameters.Add("Actors_" + std::to_string(i), actors[i]);
}
