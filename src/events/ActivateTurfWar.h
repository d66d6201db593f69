#pragma once
#include "core/commands/BaseCommand.h"

// Calls the player's club to its next turf war. False: the player has been told of a failure.
RoutineOf<bool> ActivateTurfWar(Ref<BaseCommand> parent);
