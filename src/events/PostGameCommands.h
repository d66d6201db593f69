#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Shows what the shot of the winners' circle has won.
class WinnersCircleRewardsCommand final : public TypedBaseCommand<WinnersCircleRewardsCommand> {
  Routine RunInternal() override { co_return NotBuilt("contests: the prize of the winners' circle"); }
};
