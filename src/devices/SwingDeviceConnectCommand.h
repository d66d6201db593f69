#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "state/devices/SwingDeviceManager.h"

// Connects to the swing device in use. Afterwards `SwingDeviceManager` says whether it is ready.
class SwingDeviceConnectCommand final : public TypedBaseCommand<SwingDeviceConnectCommand> {
 public:
  static bool ShouldRun() { return SwingDeviceManager::IsDeviceMode(); }
  bool restartApplication = true;  // when the player gives up; false: only deselects the device

 private:
  Routine RunInternal() override;
};
