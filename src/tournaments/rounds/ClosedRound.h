#pragma once
#include "engine/object/Routine.h"

class BaseCommand;

// Tells the player, once, that the active round or its tournament has closed on the server.
namespace ClosedRound {
bool HasClosed();
bool IsUnannounced();
RoutineOf<bool> AskToContinue(Ref<BaseCommand> parent);  // false: the player wants to see the ranking
Routine AnnounceAtEnd(Ref<BaseCommand> parent);          // after the last putt
}  // namespace ClosedRound
