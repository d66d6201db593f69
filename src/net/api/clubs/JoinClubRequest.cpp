/*
 * Sends the club to join and the flag about the event.
 */
#include "net/api/clubs/JoinClubRequest.h"

#include "net/transport/game/RequestParameters.h"

void JoinClubRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("CsClubId", csClubId);
  parameters.Add("SupressEvent", supressEvent);
}
