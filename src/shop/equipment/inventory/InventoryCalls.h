#pragma once
#include "core/commands/BaseCommand.h"

// Asks the game server for the player's clubs and balls, and keeps the answer in their record. Both answer whether it
// came.
namespace InventoryCalls {
RoutineOf<bool> Refresh(Ref<BaseCommand> parent);
RoutineOf<bool> RefreshAfterFailure(Ref<BaseCommand> parent);  // once, and without a second error for the player
}  // namespace InventoryCalls
