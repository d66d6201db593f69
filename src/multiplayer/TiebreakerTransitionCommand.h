#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Leads over to a hole that decides a tie.
class TiebreakerTransitionCommand final : public TypedBaseCommand<TiebreakerTransitionCommand> {
 private:
  Routine RunInternal() override {
    NotBuilt("multiplayer: the way to a tie-break");
    co_return;
  }
};
