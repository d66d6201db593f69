#pragma once
#include "engine/object/Routine.h"

class BaseCommand;

// How every floor asks for the start chain. The top of the program, which knows what belongs to it, defines these.
namespace FrontEnd {
void Start();
void Restart();  // once this frame has ended
// Makes commands, panels, scene, request queue and session fresh, and starts. Only the command that asks is spared.
Routine StartAfresh(Ref<BaseCommand> asking);
}  // namespace FrontEnd
