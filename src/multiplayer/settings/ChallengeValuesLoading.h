#pragma once
#include "engine/object/Routine.h"

class BaseCommand;

// What may be wagered and what the house takes of it, which the server tells once a session. Whoever leads to a lobby
// asks early, so that nobody waits for it there. Answers whether it is known.
RoutineOf<bool> LoadChallengeValues(Ref<BaseCommand> parent);
