#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Connects to the swing device that is in use.
class SwingDeviceConnectCommand final : public TypedBaseCommand<SwingDeviceConnectCommand> {
 private:
  Routine RunInternal() override {
    NotBuilt("the connection to a swing device");
    co_return;
  }
};
