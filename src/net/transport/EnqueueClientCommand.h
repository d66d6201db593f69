#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Waits until the server lets the client in.
class EnqueueClientCommand final : public TypedBaseCommand<EnqueueClientCommand> {
 private:
  Routine RunInternal() override {
    NotBuilt("the admission queue");
    co_return;
  }
};
