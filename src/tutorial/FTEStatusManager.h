#pragma once
#include "core/NotBuilt.h"
#include "core/commands/BaseCommand.h"

// The milestones of the guided trainings.
namespace FTEStatusManager {
bool IsFTEComplete();
inline Routine SetFTELegacyCompleted(Ref<BaseCommand> /*command*/) {
  NotBuilt("tutorial milestones");
  co_return;
}
inline Routine SetFTESucceeded(Ref<BaseCommand> command) { return SetFTELegacyCompleted(std::move(command)); }
}  // namespace FTEStatusManager
