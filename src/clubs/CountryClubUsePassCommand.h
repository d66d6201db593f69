#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Offers to play the game with a pass, for the player's club.
class CountryClubUsePassCommand final : public TypedBaseCommand<CountryClubUsePassCommand> {
 public:
  enum class Result { NotUsed, PassUsed };

  static bool CanUsePass();  // by a member of a club, before the game's first shot

  Result result = Result::NotUsed;
  bool purchaseComplete = false;  // what the purchase flow tells of buying a pass

 private:
  Routine RunInternal() override {
    NotBuilt("clubs: using a pass");
    co_return;
  }
};
