/*
 * Writes a friend operation and reads back its result.
 */
#include "net/api/social/BuddyOpRequest.h"

#include "net/transport/game/RequestParameters.h"

void BuddyOpRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("Type", type);
  parameters.Add("Username", userId);  // the id, in spite of the name
}

void BuddyOpResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("Type", AsNumber{type});
  // Unlike in the request, the id has its own attribute here and Username holds the name.
  f.Attribute("UserIDs", userId);
  f.Attribute("Username", username);
  f.Attribute("Status", status);
}
