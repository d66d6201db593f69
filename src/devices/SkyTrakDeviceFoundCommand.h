#pragma once
#include "core/commands/TypedBaseCommand.h"

// A launch monitor is near: does the player want to use it?
class SkyTrakDeviceFoundCommand final : public TypedBaseCommand<SkyTrakDeviceFoundCommand> {
  Routine RunInternal() override;
};
