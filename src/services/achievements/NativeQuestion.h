#pragma once
#include "engine/object/Routine.h"
#include "engine/outside/NativeAlert.h"

// Asks with the system's native alert, without a timeout. The back key means no.
RoutineOf<bool> AskNativeQuestion(NativeAlert::Question question);
