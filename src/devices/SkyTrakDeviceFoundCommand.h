#pragma once
#include "core/commands/TypedBaseCommand.h"

// Offers to use a launch monitor nearby. Nothing in the game uses it yet.
class SkyTrakDeviceFoundCommand final : public TypedBaseCommand<SkyTrakDeviceFoundCommand> {
  Routine RunInternal() override;
};
