#include "net/api/social/AddRemoveManyFriendsRequest.h"

void AddRemoveManyFriendsRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("UserIDs", userIds);
  parameters.Add("Status", operation);
}
