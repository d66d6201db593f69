#pragma once
#include "core/commands/BaseCommand.h"

// Starts the search for the next opponent of the player's club. Returns false after an error, which was shown.
RoutineOf<bool> ActivateTurfWar(Ref<BaseCommand> parent);

// Makes the screens show the search at once, even if the server doesn't report it yet.
void ShowTurfWarAsPooled();
