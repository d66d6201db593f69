#include "net/api/clubs/AcceptCountryClubInvitationRequest.h"

void AcceptCountryClubInvitationRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("InvitationCode", invitationCode);
  parameters.Add("IsAccepted", isAccepted);
}
