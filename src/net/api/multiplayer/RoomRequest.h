#pragma once
#include "net/events/EventList.h"
#include "net/transport/game/GameServerRequest.h"

// A reply that contains events.
struct EventsResponse : BaseResponse {
  EventList events;
  void Fields(XmlFields& f) {
    BaseResponse::Fields(f);
    f.Element("Events", events);
  }
};

// A router request for a game room. The sender has to dispatch the events of the reply.
template <class Reply = EventsResponse>
class RoomRequest : public GameServerRequest<Reply>, public IRavorerRequestWithEvents {
 public:
  const EventList& GetEventList() const override {  // empty without a reply
    static const EventList none;
    return this->response ? this->response->events : none;
  }

 protected:
  explicit RoomRequest(std::string operationName)
      : GameServerRequest<Reply>(std::move(operationName), RavorerRequest::Endpoint::GenericRouter) {
    this->canUpdatePolling = true;
  }
};
