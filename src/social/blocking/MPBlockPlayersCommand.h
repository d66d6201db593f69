#pragma once
#include "social/blocking/ChatBlockCommand.h"

// Blocks players of the game that is being played.
class MPBlockPlayersCommand final : public TypedBaseCommand<MPBlockPlayersCommand> {
 public:
  using CommandResult = ChatBlockCommand::Result;
  CommandResult result = CommandResult::Back;

 private:
  Routine RunInternal() override;
};
