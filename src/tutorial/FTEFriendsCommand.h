#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Explains the friends screen.
class FTEFriendsCommand final : public TypedBaseCommand<FTEFriendsCommand> {
 private:
  Routine RunInternal() override { co_return NotBuilt("tutorials: the tour of the friends screen"); }
};
