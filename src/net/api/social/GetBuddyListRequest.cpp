/*
 * Writes the query for a buddy list and reads the totals, actors and events of the reply.
 */
#include "net/api/social/GetBuddyListRequest.h"

#include "net/transport/game/RequestParameters.h"

void GetBuddyListRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("Filter", filter);
  parameters.Add("Type", type);
  parameters.Add("Count", count);
  // The wanted values come from ActorData, the same type that parses each actor.
  parameters.Add("Values", ActorData::kValues);
}

void GetBuddyListResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("NumBud", numBuddies);
  f.Attribute("NumBudOnline", numBuddiesOnline);
  f.List("Actors", "e", actors);
  f.Element("Events", events);
}
