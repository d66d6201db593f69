#pragma once
#include "core/commands/TypedBaseCommand.h"

// A launch monitor is near: does the player want to use it? Nothing in the game uses it yet.
class SkyTrakDeviceFoundCommand final : public TypedBaseCommand<SkyTrakDeviceFoundCommand> {
  Routine RunInternal() override;
};
