#pragma once
#include <string>

#include "core/commands/TypedBaseCommand.h"

// The main routine of a feature that isn't there yet: asks the player to come back later, and ends as if nothing had
// been chosen there.
Routine NotBuiltFeature(Ref<BaseCommand> feature, std::string what);
// Of a game, for which the main menu has made way: it comes back.
Routine NotBuiltGame(Ref<BaseCommand> game, std::string what);
