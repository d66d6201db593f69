#pragma once
#include "core/commands/TypedBaseCommand.h"

// Tells the server in the background on which device the player has signed in.
class UpdateDeviceCommand final : public TypedBaseCommand<UpdateDeviceCommand> {
 private:
  Routine RunInternal() override;
};
