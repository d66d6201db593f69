#pragma once
#include <string>

#include "core/commands/BaseCommand.h"

// Looks the player's saved game up and deletes it, if there is one. Failures are shown, and the flow goes on.
Routine DeleteSavedGame(Ref<BaseCommand> parent, std::string progressText);
