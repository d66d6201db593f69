#pragma once
#include "core/commands/TypedBaseCommand.h"

// Begins the game server's session for the swing device in use. Without one the client begins anew, without the device,
// and this never ends.
class StartSwingDeviceSessionCommand final : public TypedBaseCommand<StartSwingDeviceSessionCommand> {
 public:
  static Ref<StartSwingDeviceSessionCommand> CreatePastQueue();  // for a queued request that waits for it

 private:
  Routine RunInternal() override;

  bool isPastQueue = false;
};
