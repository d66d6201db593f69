#pragma once
#include "core/commands/BaseCommand.h"

// The coins that a game in a venue costs. The server takes them with the first ball.
namespace EntryFee {
int Coins();
bool IsCovered();
RoutineOf<bool> Cover(Ref<BaseCommand> flow);  // offers more coins if there are too few; false: still too few
}  // namespace EntryFee
