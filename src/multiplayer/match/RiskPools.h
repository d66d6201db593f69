#pragma once
#include "core/commands/BaseCommand.h"

// Loads the coin rooms' fees and prizes unless they are already known. Returns false if the request failed.
RoutineOf<bool> LoadRiskPools(Ref<BaseCommand> parent);
RoutineOf<bool> LoadRiskPoolsInSilence();  // without progress or error messages
