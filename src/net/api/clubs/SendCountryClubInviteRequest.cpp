/*
 * Builds the form for both single and bulk club invitations.
 */
#include "net/api/clubs/SendCountryClubInviteRequest.h"

#include "engine/data/Text.h"
#include "net/transport/FormFields.h"

// Joins each list once, so ids 12 and 34 are kept as "12,34". csUserId stays empty.
SendCountryClubInviteRequest::SendCountryClubInviteRequest(const std::vector<std::string>& csUserIds,
                                                           const std::vector<std::string>& emails)
    : StoreRequest("/countryclub/invitations/send", Access::Bearer),
      csUserIds(Join(csUserIds, ",")),
      emails(Join(emails, ",")) {}

void SendCountryClubInviteRequest::AddFields(FormFields& form) const {
  // Each constructor fills only some of these fields, hence AddIfSet.
  form.AddIfSet("inviteeCsUserId", csUserId);
  form.AddIfSet("inviteeCsUserIds", csUserIds);
  form.AddIfSet("inviteeEmails", emails);
  form.AddIfSet("message", message);
}
