#include "net/api/tournaments/GetActiveReadyGoTournamentsRequest.h"

#include "core/util/JexUtilities.h"
#include "net/transport/RequestHelper.h"

void GetActiveReadyGoTournamentsRequest::AddFields(FormFields& form) const {
  form.Add("csUserId", csUserId);
  form.Add("platformId", RequestHelper::EncodePlatformId(JexUtilities::GetClientPlatformId()));
}
