/*
 * Removes an actor from a room; set actorNr before sending, as it starts at 0.
 */
#pragma once
#include "net/api/multiplayer/RoomRequest.h"

class KickPlayerRequest final : public RoomRequest<> {
 public:
  std::int32_t actorNr = 0, status = 0;

  KickPlayerRequest() : RoomRequest("KickPlayer") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
