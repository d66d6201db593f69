#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Connects to the launch monitor.
class SkyTrakConnectCommand final : public TypedBaseCommand<SkyTrakConnectCommand> {
 public:
  bool restartApplication = true;  // offered when it fails; otherwise no device is selected

 private:
  Routine RunInternal() override {
    NotBuilt("devices: the launch monitor");
    co_return;
  }
};
