#pragma once
#include "net/events/EventList.h"
#include "net/records/ActorData.h"
#include "net/transport/game/RavorerRequest.h"

// A game on the game server, as returned to a client that opens or joins it.
struct GameRoomResponse : BaseResponse {
  std::int32_t actorNr = 0;  // the player's own actor number
  std::int32_t info = 0, minAS = 0, maxAS = 0, moderator = 0;
  std::string name;
  RavorerGamePool pool = RavorerGamePool::Random;
  std::int32_t reservedSlots = 0;
  std::vector<RavorerActorData> actors;
  EventList events;

  void Fields(XmlFields& f);
};
