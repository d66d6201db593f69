#pragma once
#include "core/commands/BaseCommand.h"
#include "state/player/PlayerEnums.h"
#include "state/player/PlayerWide.h"
#include "tutorial/state/FTEMode.h"

// The milestones of the guided trainings, which are stored on the server. The player's record gets the new milestone
// even if the request fails.
namespace FTEStatusManager {
bool IsFTEComplete();
inline PlayerWide<bool> HasJustCompletedFTE;  // in this run

Routine FixupFTEValue(Ref<BaseCommand> parent);  // for players without a milestone
Routine SetFteStatus(Ref<BaseCommand> parent, MobileFTEStatus status, bool force = false);  // never lower unless forced
Routine SetFTESucceeded(Ref<BaseCommand> parent);
Routine SetFTELegacyCompleted(Ref<BaseCommand> parent);  // the player needs no training
enum class Training { Swing, Putting };
Routine SetFTEExited(Ref<BaseCommand> parent, Training training);  // an early exit counts as completed

void ListenToDebugCommands();  // "fte" toggles whether this device has shown the older tutorial
}  // namespace FTEStatusManager
