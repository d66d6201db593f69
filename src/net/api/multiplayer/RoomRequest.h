#pragma once
#include "net/events/EventList.h"
#include "net/transport/game/GameServerRequest.h"

// A reply that brings events, and perhaps more.
struct EventsResponse : BaseResponse {
  EventList events;
  void Fields(XmlFields& f) {
    BaseResponse::Fields(f);
    f.Element("Events", events);
  }
};

// An operation of the router on a game room. Whoever sends it has the events of the reply dispatched.
template <class Reply = EventsResponse>
class RoomRequest : public GameServerRequest<Reply>, public IRavorerRequestWithEvents {
 public:
  const EventList& GetEventList() const override {  // none without an answer
    static const EventList none;
    return this->response ? this->response->events : none;
  }

 protected:
  explicit RoomRequest(std::string operationName)
      : GameServerRequest<Reply>(std::move(operationName), RavorerRequest::Endpoint::GenericRouter) {
    this->canUpdatePolling = true;
  }
};
