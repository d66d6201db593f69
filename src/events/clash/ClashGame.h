#pragma once
#include <functional>

#include "core/commands/BaseCommand.h"
#include "ui/Covered.h"

// Asks for a round that counts in a battle between clubs. The server chooses its course and all else. True: it is ready
// to be played. Who has to pack other clubs first does so while `cover` hides what is in the way.
RoutineOf<bool> SetUpClashGame(Ref<BaseCommand> parent, std::string battleId, std::function<Covered()> cover);
