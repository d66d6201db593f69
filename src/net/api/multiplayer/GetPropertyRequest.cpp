/*
 * Asks for properties on a fixed channel and type, optionally narrowed.
 */
#include "net/api/multiplayer/GetPropertyRequest.h"

#include "net/transport/game/RequestParameters.h"

void GetPropertyRequest::AddRequestParameters(RequestParameters& parameters) const {
  // RaiseChannelEventRequest builds the same "#5" from AppInstance.
  parameters.Add("Channel", "#5");
  parameters.Add("Type", "2");
  parameters.AddIfSet("Filter", filter);
  parameters.AddIfSet("ActorNr", actorNum);
}

void GetPropertyResponse::Fields(XmlFields& f) {
  EventsResponse::Fields(f);
  f.Element("Properties", properties);
}
