#pragma once
#include "core/commands/BaseCommand.h"

// Whether friends see the player, and may invite them.
namespace Availability {
Routine Send(Ref<BaseCommand> parent, bool isVisible);  // The player's record changes once the server has agreed.
}  // namespace Availability
