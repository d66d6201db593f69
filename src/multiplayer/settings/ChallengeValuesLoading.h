#pragma once
#include "engine/object/Routine.h"

class BaseCommand;

// Loads the limits and fees of wagers, once per session. Called on the way to a lobby, so that players don't have to
// wait there. Returns false if the request failed.
RoutineOf<bool> LoadChallengeValues(Ref<BaseCommand> parent);
