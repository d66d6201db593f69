#pragma once
#include "core/commands/BaseCommand.h"

// Destroys the command when the surrounding routine ends or is stopped.
struct ScopedCommand {
  Ref<BaseCommand> command;
  ~ScopedCommand() { command->Destroy(); }
};
