/*
 * Fetches the games the player is invited to, together with pending events.
 */
#pragma once
#include "net/events/EventList.h"
#include "net/transport/game/GameServerRequest.h"

// A game that the player is invited to.
struct InvitationSession {
  std::string id, name, userId;
  void Fields(XmlFields& f);
};

struct GetInvitationsResponse : BaseResponse {
  std::vector<InvitationSession> actorSessions;
  EventList events;
  void Fields(XmlFields& f);
};

class GetInvitationsRequest final : public GameServerRequest<GetInvitationsResponse> {
 public:
  // Like the buddy list and user search, this goes to the generic router and may update the
  // polling, since its reply carries events.
  GetInvitationsRequest() : GameServerRequest("GetInv", Endpoint::GenericRouter) { canUpdatePolling = true; }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
