#pragma once
#include "core/commands/BaseCommand.h"

// Makes sure that the coin rooms' fees and prizes are known. The parent's request asks for them once.
RoutineOf<bool> LoadRiskPools(Ref<BaseCommand> parent);
RoutineOf<bool> LoadRiskPoolsInSilence();  // for what can be shown without them
