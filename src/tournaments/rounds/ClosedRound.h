#pragma once
#include "engine/object/Routine.h"

class BaseCommand;

// The active round, when its tournament has ended under it. The player is told once.
namespace ClosedRound {
bool HasClosed();
bool IsUntold();
RoutineOf<bool> AskToGoOn(Ref<BaseCommand> parent);  // false: they would rather see the ranking
Routine TellAtEnd(Ref<BaseCommand> parent);          // after the last putt
}  // namespace ClosedRound
