#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Plays a game alone.
class PlaySpGameCommand final : public TypedBaseCommand<PlaySpGameCommand> {
 private:
  Routine RunInternal() override {
    NotBuilt("single-player games");
    co_return;
  }
};
