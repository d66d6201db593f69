#pragma once
#include <map>

#include "debug/scripts/ScriptCommand.h"

// The steps that there are, by their elements. Each file has those of one subject.
namespace ScriptCommands {
using StepTable = std::map<std::string_view, Ref<ScriptCommand> (*)()>;
const StepTable& FlowCommands();     // loops, clocks, variables, other scripts
const StepTable& ScreenCommands();   // what is on the screen
const StepTable& TouchCommands();    // fingers, typing and swings
const StepTable& MachineCommands();  // pictures, memory, the log

template <class Command>
Ref<ScriptCommand> MakeCommand() {
  return New<Command>();
}
}  // namespace ScriptCommands
