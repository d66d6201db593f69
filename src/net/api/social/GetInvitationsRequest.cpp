/*
 * Asks for three values per invitation and unpacks them from a single attribute of the reply.
 */
#include "net/api/social/GetInvitationsRequest.h"

#include "engine/data/Text.h"
#include "net/records/ActorData.h"
#include "net/transport/game/RequestParameters.h"

void GetInvitationsRequest::AddRequestParameters(RequestParameters& parameters) const {
  // The order here must match the indexes in InvitationSession::Fields: id, name, then user id.
  parameters.Add("Values", "{a}!#!{n}!#!{ui}");
}

void InvitationSession::Fields(XmlFields& f) {
  f.Attribute("attValue", [this](const std::string& text) {
    const auto values = Split(text, ActorData::separator);
    // Any count but three rejects the reply, so the indexes below stay in range.
    if (values.size() != 3) throw XmlParseException("Wrong number of fields in att values.");
    id = values[0];
    name = values[1];
    userId = values[2];
  });
}

void GetInvitationsResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("ActorSessions", "e", actorSessions);
  f.Element("Events", events);
}
