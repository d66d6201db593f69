/*
 * Finds or opens a room, depending on the public settings. RoomRequest reads the events member of
 * the reply, which GameRoomResponse has to provide.
 */
#pragma once
#include "net/api/multiplayer/RoomRequest.h"
#include "net/records/GameRoomResponse.h"

struct OpenGameResponse : GameRoomResponse {
  std::string ASID;
  std::int32_t avgTime = 0, status = 0;
  void Fields(XmlFields& f);
};

// Finds a game room that fits, or opens one.
class OpenGameRequest final : public RoomRequest<OpenGameResponse> {
 public:
  // By default a matching room is sought, and creation is allowed if there is none.
  bool createIfNoMatch = true, createNew = false, hasModerator = false;
  std::int32_t minAS = 0, maxAS = 0;
  std::string name, search;
  std::int32_t skill = 0;
  RavorerGamePool pool = RavorerGamePool::Random;
  std::int32_t reservedSlots = 0;

  OpenGameRequest() : RoomRequest("OpenGame") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
