#pragma once
#include "core/commands/BaseCommand.h"
#include "state/player/PlayerEnums.h"
#include "state/player/PlayerWide.h"
#include "tutorial/state/FTEMode.h"

// The milestones of the guided trainings, which the server keeps. The routines send them under `parent`, one after the
// other; whatever the server answers, the player's record has the new milestone.
namespace FTEStatusManager {
bool IsFTEComplete();
inline PlayerWide<bool> HasJustCompletedFTE;  // in this run

Routine FixupFTEValue(Ref<BaseCommand> parent);  // for a player of whom the server knows none
Routine SetFteStatus(Ref<BaseCommand> parent, MobileFTEStatus status, bool force = false);  // never back, unless forced
Routine SetFTESucceeded(Ref<BaseCommand> parent);
Routine SetFTELegacyCompleted(Ref<BaseCommand> parent);  // the player needs no training
enum class Training { Swing, Putting };
Routine SetFTEExited(Ref<BaseCommand> parent, Training training);  // left early, which completes it as well

void ListenToDebugCommands();  // "fte": the device remembers an older tutorial, or forgets it
}  // namespace FTEStatusManager
