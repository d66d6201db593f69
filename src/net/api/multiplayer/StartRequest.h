/*
 * Starts a room's game with a set of named values. The caller fills data after construction and
 * before sending.
 */
#pragma once
#include "net/api/multiplayer/RoomRequest.h"
#include "net/transport/game/RequestParameters.h"

class StartRequest final : public RoomRequest<> {
 public:
  NamedValues data;

  StartRequest() : RoomRequest("Start") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
