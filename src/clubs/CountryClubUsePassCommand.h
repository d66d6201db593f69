#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Offers to play the game with a pass, for the player's club.
class CountryClubUsePassCommand final : public TypedBaseCommand<CountryClubUsePassCommand> {
 public:
  enum class Result { NotUsed, PassUsed };

  static bool CanUsePass() {
    NotBuilt("clubs: when a pass can be used");
    return false;
  }

  Result result = Result::NotUsed;
  bool purchaseComplete = false;  // what the purchase flow tells of buying a pass

 private:
  Routine RunInternal() override {
    NotBuilt("clubs: using a pass");
    co_return;
  }
};
