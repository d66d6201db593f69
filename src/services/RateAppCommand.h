#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Asks the player, after a good moment, to rate the game in the store.
class RateAppCommand final : public TypedBaseCommand<RateAppCommand> {
 public:
  static bool CheckForReviewEligibility() { return false; }  // no store can be asked yet

 private:
  Routine RunInternal() override {
    NotBuilt("ratings in the store");
    co_return;
  }
};
