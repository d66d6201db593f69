/*
 * Joins a room through RoomRequest, whose GetEventList exposes the reply's events. Actor lookups
 * work on the same reply once it exists.
 */
#pragma once
#include "net/api/multiplayer/RoomRequest.h"
#include "net/records/GameRoomResponse.h"

// Joins a game room.
class ActivateRequest final : public RoomRequest<GameRoomResponse> {
 public:
  bool canModerate = false;

  ActivateRequest() : RoomRequest("Activate") {}
  const RavorerActorData* FindActorDataByActorNum(std::int32_t actorNum) const;

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
