#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Connects to the swing sensor.
class PhigolfConnectCommand final : public TypedBaseCommand<PhigolfConnectCommand> {
 public:
  bool restartApplication = true;  // offered when it fails; otherwise no device is selected

 private:
  Routine RunInternal() override {
    NotBuilt("devices: the swing sensor");
    co_return;
  }
};
