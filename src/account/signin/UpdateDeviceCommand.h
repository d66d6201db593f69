#pragma once
#include "core/commands/TypedBaseCommand.h"

// Tells the server on which device the player has signed in. They play meanwhile, whatever comes of it.
class UpdateDeviceCommand final : public TypedBaseCommand<UpdateDeviceCommand> {
 private:
  Routine RunInternal() override;
};
