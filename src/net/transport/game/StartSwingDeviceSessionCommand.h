#pragma once
#include "core/commands/TypedBaseCommand.h"

// Begins the game server's session for the swing device in use. Without one the client begins anew, without the device.
class StartSwingDeviceSessionCommand final : public TypedBaseCommand<StartSwingDeviceSessionCommand> {
  Routine RunInternal() override;
};
