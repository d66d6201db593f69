#pragma once
#include "core/commands/BaseCommand.h"

// Asks the servers what the player has, and keeps the answer in their record.
namespace InventoryCalls {
RoutineOf<bool> Refresh(Ref<BaseCommand> parent);  // clubs and balls; answers whether they came

// After a failure only the server knows what was done. The player has seen one error, and gets no more from this.
Routine RefreshAfterFailure(Ref<BaseCommand> parent);  // clubs and balls

Routine LoadOwnedItems();  // of the store, beside what the player does: nothing tells of it
}  // namespace InventoryCalls
