#pragma once
#include <functional>

#include "core/commands/BaseCommand.h"
#include "ui/Covered.h"

// Requests a round in a battle between clubs, with the server's settings. Returns true if the round is ready. `cover`
// hides the caller's panels if the player must change clubs first.
RoutineOf<bool> SetUpClashGame(Ref<BaseCommand> parent, std::string battleId, std::function<Covered()> cover);
