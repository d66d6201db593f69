/*
 * Sends the game to replay and reads the host flag and events.
 */
#include "net/api/multiplayer/RematchRequest.h"

#include "net/transport/game/RequestParameters.h"

void RematchRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("GameId", gameId);
  parameters.AddIfSet("Name", name);
  // None is expressed by leaving the parameter out.
  if (randomOption != RandomOption::None) parameters.Add("RandomOption", randomOption);
}

void RematchResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("IsHost", isHost);
  f.Element("Events", events);
}
