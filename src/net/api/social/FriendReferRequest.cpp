#include "net/api/social/FriendReferRequest.h"

#include "engine/data/Text.h"

void FriendReferRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("emails", Join(emails, ","));
}
