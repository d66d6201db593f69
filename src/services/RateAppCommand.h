#pragma once
#include "core/commands/TypedBaseCommand.h"

// Asks the player to rate the game in the store, after a success. The player is asked only once per release, whatever
// the answer.
class RateAppCommand final : public TypedBaseCommand<RateAppCommand> {
 public:
  static bool CheckForReviewEligibility();

 private:
  Routine RunInternal() override;
};
