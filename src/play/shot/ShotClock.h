#pragma once
#include "engine/object/Routine.h"

// The time that a player has for a shot, in tournaments and in games with others.
namespace ShotClock {
Routine WaitUntilRunOut();  // at once when the game has no deadline
Routine ReportTimeout();    // the server answers with an event, which decides what follows
}  // namespace ShotClock
