#pragma once
#include "account/session/SessionLogic.h"
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Follows the event that rewards spending, and tells of what the player reaches.
class TieredSpenderManagerCommand final : public TypedBaseCommand<TieredSpenderManagerCommand> {
 private:
  Routine RunInternal() override {
    if (SessionLogic::HasRunningTieredSpenderEvent()) NotBuilt("rewards for spending");
    co_return;
  }
};
