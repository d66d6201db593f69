#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// A new player chooses a name and gets an account.
class AvatarSelectionCommand final : public TypedBaseCommand<AvatarSelectionCommand> {
 public:
  enum class CommandResult { Back, Created };
  CommandResult result = CommandResult::Back;

 private:
  Routine RunInternal() override {
    NotBuilt("new players");
    co_return;
  }
};
