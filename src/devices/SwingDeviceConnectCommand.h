#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "state/devices/SwingDeviceManager.h"

// Connects to the swing device in use. Afterwards `SwingDeviceManager` says whether it is ready.
class SwingDeviceConnectCommand final : public TypedBaseCommand<SwingDeviceConnectCommand> {
 public:
  static bool ShouldRun() { return SwingDeviceManager::IsDeviceMode(); }
  bool restartApplication = true;  // for who gives up; otherwise they only go on without a device

 private:
  Routine RunInternal() override;
};
