#pragma once
#include <string>
#include <vector>

#include "core/commands/BaseCommand.h"

// The last steps into a venue's room, once the player has a place there: joins the room, invites friends, and loads the
// range. Events that arrive in the meantime are kept for the room. Returns false if the player couldn't enter.
struct VenueEntrance {
  bool isModerator = false;
  std::vector<std::string> inviteList;  // user ids
};
RoutineOf<bool> EnterVenueRoom(Ref<BaseCommand> flow, VenueEntrance entrance);

// Call before entering; does nothing without adverts
Routine ShowVenueAdvert(Ref<BaseCommand> flow);
