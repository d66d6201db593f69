/*
 * Writes the player id and the client's platform as form fields.
 */
#include "net/api/tournaments/GetActiveBracketTournamentsRequest.h"

#include "net/transport/FormFields.h"
#include "net/transport/RequestHelper.h"

void GetActiveBracketTournamentsRequest::AddFields(FormFields& form) const {
  form.Add("csUserId", csUserId);
  form.Add("platformId", RequestHelper::ClientPlatform());
}
