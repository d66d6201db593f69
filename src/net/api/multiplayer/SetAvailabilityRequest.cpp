/*
 * Sends the player's availability and game flags.
 */
#include "net/api/multiplayer/SetAvailabilityRequest.h"

#include "net/transport/game/RequestParameters.h"

void SetAvailabilityRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("SuppressEvent", suppressEvent);
  // Flags combine into one number: MatchPlay and Blitz give 2 + 8 = 10.
  parameters.Add("ReadyForGame", readyForGame);
  parameters.Add("Availability", availiabilty);
}
