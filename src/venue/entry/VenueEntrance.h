#pragma once
#include <string>
#include <vector>

#include "core/commands/BaseCommand.h"

// The last part of every way into a venue's room, once the player has a place there: joins it, invites friends, and
// loads the range. What the others do meanwhile waits for the room. False: the player couldn't come in.
struct VenueEntrance {
  bool isModerator = false;
  std::vector<std::string> inviteList;  // user ids
};
RoutineOf<bool> EnterVenueRoom(Ref<BaseCommand> flow, VenueEntrance entrance);

// Before the door, when the platform has them
Routine ShowVenueAdvert(Ref<BaseCommand> flow);
