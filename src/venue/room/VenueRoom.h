#pragma once
#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"

enum class VenueRoomNotification {
  Pending,
  Active,
  Waiting,
  LastShotTaken,
  GameComplete,
  PlayerJoined,
  WaitingForNextGame,
  NewHost,
  PlayerRemoved
};

// What the range and its displays need to know of the room. `VelMoraRoomCommand` derives from this class, so they can
// listen to the room without including its whole flow.
struct VenueRoom {
  static inline ProcessWide<Event<void(VenueRoomNotification)>> onRoomNotify;
};
