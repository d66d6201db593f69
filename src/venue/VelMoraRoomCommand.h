/*
 * Declares the notifications about a venue's room and the command for the room, which hands its
 * run to NotBuiltGame.
 */
#pragma once
#include "menu/links/NotBuiltFeature.h"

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

// The room of a venue, whose players play in turn.
class VelMoraRoomCommand final : public TypedBaseCommand<VelMoraRoomCommand> {
 public:
  // Static, so listeners need no command object to subscribe.
  static inline ProcessWide<Event<void(VenueRoomNotification)>> onRoomNotify;

  // Only the parent is passed on; the rejoining flag is ignored.
  static Ref<VelMoraRoomCommand> Create(BaseCommand* parent, bool /*isRejoining*/) {
    return TypedBaseCommand::Create(parent);
  }

 private:
  Routine RunInternal() override { return NotBuiltGame(Ref<BaseCommand>(this), "venue: the room that is played in"); }
};
