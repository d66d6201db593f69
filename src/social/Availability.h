#pragma once
#include "core/commands/BaseCommand.h"

// Whether friends see the player, and may invite them.
namespace Availability {
// Returns whether the server has accepted the change. Updates the player's record, but not the `onlineAvailability`
// option.
RoutineOf<bool> Send(Ref<BaseCommand> parent, bool isVisible);
}  // namespace Availability
