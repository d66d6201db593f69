#pragma once
#include "net/events/EventList.h"
#include "net/transport/game/GameServerRequest.h"

struct GetEventsResponse : BaseResponse {
  EventList events;
  void Fields(XmlFields& f) {
    BaseResponse::Fields(f);
    f.Element("Events", events);
  }
};

class GetEventsRequest final : public GameServerRequest<GetEventsResponse> {
 public:
  GetEventsRequest() : GameServerRequest("GetEvents", Endpoint::GenericRouter) { canUpdatePolling = true; }
};
