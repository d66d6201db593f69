/*
 * Sends the club id and reads the outcome from the reply text.
 */
#include "net/api/clubs/JoinCountryClubRequest.h"

#include "net/transport/WWWWrapper.h"

void JoinCountryClubRequest::AddFields(FormFields& form) const { form.Add("countryClubId", csClubId); }

void JoinCountryClubRequest::ParseSuccessResponse(const WWWWrapper& transfer) {
  // The match is exact and case-sensitive.
  isAutoJoined = transfer.Text() == "AutoJoined";
}
