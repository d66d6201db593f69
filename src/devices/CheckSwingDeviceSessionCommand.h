#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Brings the server's device session in line with the swing device in use.
class CheckSwingDeviceSessionCommand final : public TypedBaseCommand<CheckSwingDeviceSessionCommand> {
 public:
  static bool ShouldRun() { return false; }  // there is no device yet

 private:
  Routine RunInternal() override {
    NotBuilt("devices: their sessions");
    co_return;
  }
};
