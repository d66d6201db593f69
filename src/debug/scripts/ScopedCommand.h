#pragma once
#include "core/commands/BaseCommand.h"

// In a routine that may be stopped at any time: the command goes with it.
struct ScopedCommand {
  Ref<BaseCommand> command;
  ~ScopedCommand() { command->Destroy(); }
};
