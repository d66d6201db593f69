#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Settles the question of the player's consent.
class PlayerConsentCommand final : public TypedBaseCommand<PlayerConsentCommand> {
 private:
  Routine RunInternal() override {
    NotBuilt("player consent");
    co_return;
  }
};
