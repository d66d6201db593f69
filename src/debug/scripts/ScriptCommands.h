#pragma once
#include <map>

#include "debug/scripts/ScriptCommand.h"

// The available script steps by XML element. Each file implements one of these groups.
namespace ScriptCommands {
using StepTable = std::map<std::string_view, Ref<ScriptCommand> (*)()>;
const StepTable& FlowCommands();     // loops, clocks, variables, other scripts
const StepTable& ScreenCommands();   // checks of the screen
const StepTable& TouchCommands();    // touches, typing and swings
const StepTable& MachineCommands();  // screenshots, memory, the log

template <class Command>
Ref<ScriptCommand> MakeCommand() {
  return New<Command>();
}
}  // namespace ScriptCommands
