#pragma once
#include "core/commands/BaseCommand.h"

// Calls the player's club to its next turf war. False: the player has been told of a failure.
RoutineOf<bool> ActivateTurfWar(Ref<BaseCommand> parent);

// What screens show from then on, even if the server hasn't noted the call yet.
void ShowTurfWarAsPooled();
