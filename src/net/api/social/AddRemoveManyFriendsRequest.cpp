/*
 * Writes the id list and the operation that applies to all of it.
 */
#include "net/api/social/AddRemoveManyFriendsRequest.h"

#include "net/transport/game/RequestParameters.h"

void AddRemoveManyFriendsRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("UserIDs", userIds);
  parameters.Add("Status", operation);
}
