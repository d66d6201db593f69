#include "net/api/tournaments/GetActiveBracketTournamentsRequest.h"

#include "core/util/JexUtilities.h"
#include "net/transport/RequestHelper.h"

void GetActiveBracketTournamentsRequest::AddFields(FormFields& form) const {
  form.Add("csUserId", csUserId);
  form.Add("platformId", RequestHelper::EncodePlatformId(JexUtilities::GetClientPlatformId()));
}
