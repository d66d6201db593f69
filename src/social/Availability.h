#pragma once
#include "core/commands/BaseCommand.h"

// Whether friends see the player, and may invite them.
namespace Availability {
// Answers whether the server has agreed. The player's record changes then, and the option is left to who shows it.
RoutineOf<bool> Send(Ref<BaseCommand> parent, bool isVisible);
}  // namespace Availability
