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

// The part of `VelMoraRoomCommand` that the scene and the displays need, which must not depend on the room's flow.
struct VenueRoom {
  static inline ProcessWide<Event<void(VenueRoomNotification)>> onRoomNotify;
};
