#pragma once
#include "core/commands/TypedBaseCommand.h"

// Asks the player, after a good moment, to rate the game in the store. Whatever they answer, they aren't asked again
// in this release.
class RateAppCommand final : public TypedBaseCommand<RateAppCommand> {
 public:
  static bool CheckForReviewEligibility();

 private:
  Routine RunInternal() override;
};
