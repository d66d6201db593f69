/*
 * Writes the search query and reads the matching actors and events.
 */
#include "net/api/social/SearchUserRequest.h"

#include "net/transport/game/RequestParameters.h"

void SearchUserRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("Type", type);
  parameters.Add("Count", count);
  parameters.Add("Username", username);
  // Filter and Lobbies are fixed; callers can vary only the type, count and name.
  parameters.Add("Filter", "o=1");
  parameters.Add("Values", ActorData::kValues);
  parameters.Add("Lobbies", "v1");
}

void SearchUserResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("Actors", "e", actors);
  f.Element("Events", events);
}
