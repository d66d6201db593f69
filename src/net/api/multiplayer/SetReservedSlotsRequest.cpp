/*
 * Sends the chosen operation as Status, next to the number of slots it concerns.
 */
#include "net/api/multiplayer/SetReservedSlotsRequest.h"

#include "net/transport/game/RequestParameters.h"

void SetReservedSlotsRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("Status", operation);
  parameters.Add("ReservedSlots", reservedSlots);
}
