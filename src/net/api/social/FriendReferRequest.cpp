/*
 * Sends all addresses as one comma-separated parameter, so two entries become "first,second".
 */
#include "net/api/social/FriendReferRequest.h"

#include "engine/data/Text.h"
#include "net/transport/game/RequestParameters.h"

void FriendReferRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("emails", Join(emails, ","));
}
