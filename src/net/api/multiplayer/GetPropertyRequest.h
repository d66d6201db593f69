/*
 * Fetches shared room properties; the reply also carries events, which RoomRequest exposes.
 */
#pragma once
#include "net/api/multiplayer/RoomRequest.h"
#include "net/events/SessionEvents.h"

struct GetPropertyResponse : EventsResponse {
  PropertyData properties;
  void Fields(XmlFields& f);
};

// The properties that the players of a room share.
class GetPropertyRequest final : public RoomRequest<GetPropertyResponse> {
 public:
  std::string filter;
  // Optional, because 0 is a usable number and could not mean "unset".
  std::optional<std::int32_t> actorNum;

  GetPropertyRequest() : RoomRequest("GetProperty") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
