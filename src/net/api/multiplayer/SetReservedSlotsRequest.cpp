#include "net/api/multiplayer/SetReservedSlotsRequest.h"

void SetReservedSlotsRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("Status", operation);
  parameters.Add("ReservedSlots", reservedSlots);
}
