#pragma once
#include "core/commands/TypedBaseCommand.h"

// Starts the game server's session for the current swing device. If that fails, the client restarts without the device,
// and this command never ends.
class StartSwingDeviceSessionCommand final : public TypedBaseCommand<StartSwingDeviceSessionCommand> {
 public:
  static Ref<StartSwingDeviceSessionCommand> CreateImmediate();  // for a queued request that waits for it

 private:
  Routine RunInternal() override;

  bool isPastQueue = false;
};
