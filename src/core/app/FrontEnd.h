#pragma once
#include "engine/object/Routine.h"

class BaseCommand;

// Lets lower layers start or restart the client. The startup sequence itself is defined in `app/start`.
namespace FrontEnd {
void Start();
void Restart();  // once this frame has ended
// Resets commands, panels, scene, request queue and session, and starts the client. Only the command `asking` survives.
Routine RestartClient(Ref<BaseCommand> asking);
}  // namespace FrontEnd
