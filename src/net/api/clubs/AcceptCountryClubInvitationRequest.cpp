/*
 * Writes the invitation code and the answer as parameters of the game server call.
 */
#include "net/api/clubs/AcceptCountryClubInvitationRequest.h"

#include "net/transport/game/RequestParameters.h"

void AcceptCountryClubInvitationRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("InvitationCode", invitationCode);
  parameters.Add("IsAccepted", isAccepted);
}
