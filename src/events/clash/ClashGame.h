#pragma once
#include "core/commands/BaseCommand.h"

// Asks for a round that counts in a battle between clubs. The server chooses its course and all else. True: it is ready
// to be played.
RoutineOf<bool> SetUpClashGame(Ref<BaseCommand> parent, std::string battleId);
