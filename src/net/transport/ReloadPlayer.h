#pragma once
#include "core/commands/BaseCommand.h"

// Asks the servers again for all that is changed by what spends or gives: the player's balances and counts, their bag,
// what they own of the store, and how far their gear has got. Answers whether the balances came.
// When they didn't, they are asked for again behind the screens until they come.
RoutineOf<bool> ReloadPlayer(Ref<BaseCommand> parent, bool tellsOfFailure);
void ReloadPlayerLater();
