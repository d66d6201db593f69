#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Tells the players that this hole decides the game.
class MPMessageCommand final : public TypedBaseCommand<MPMessageCommand> {
 private:
  Routine RunInternal() override {
    NotBuilt("multiplayer: the message of the final hole");
    co_return;
  }
};
