#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Asks the server which address the client has.
class GetClientIPCommand final : public TypedBaseCommand<GetClientIPCommand> {
 public:
  static bool ShouldRun() { return true; }

 private:
  Routine RunInternal() override {
    NotBuilt("the client's address");
    co_return;
  }
};
