#pragma once
#include "engine/object/Routine.h"

class BaseCommand;

// What may be wagered and what the house takes of it, which the server tells once a session. For whoever leads to a
// lobby; there, whoever shows a fee waits for `SessionLogic::NeedsChallengeValues` to end. Answers whether it is known.
RoutineOf<bool> LoadChallengeValues(Ref<BaseCommand> parent);
