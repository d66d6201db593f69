#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"
#include "state/devices/SwingDeviceManager.h"

// Connects to the swing device that the client starts with.
class SwingDeviceConnectCommand final : public TypedBaseCommand<SwingDeviceConnectCommand> {
 public:
  static bool ShouldRun() { return SwingDeviceManager::IsDeviceMode(); }

 private:
  Routine RunInternal() override {
    NotBuilt("devices: connecting");
    co_return;
  }
};
