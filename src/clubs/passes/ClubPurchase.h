#pragma once
#include "core/commands/BaseCommand.h"

// Spends the player's credits on what `creator` offers the club. Answers whether they were spent; if not, the player
// has been told.
RoutineOf<bool> BuyForClub(Ref<BaseCommand> creator);
Routine TellOfMissingCredits(Ref<BaseCommand> creator);
