#pragma once
#include "engine/object/Routine.h"
#include "engine/outside/NativeAlert.h"

// Asks by the system's own alert, and waits as long as it takes. The back key means no.
RoutineOf<bool> AskNativeQuestion(NativeAlert::Question question);
