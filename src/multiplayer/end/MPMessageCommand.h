#pragma once
#include "core/commands/TypedBaseCommand.h"

// Tells how the game stands before the hole that decides it, unless there is nothing to tell.
class MPMessageCommand final : public TypedBaseCommand<MPMessageCommand> {
 private:
  Routine RunInternal() override;
};
