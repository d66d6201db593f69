#pragma once
#include "core/NotBuilt.h"
#include "multiplayer/gifting/MPGiftingCommand.h"

// Buys passes for the members of the player's club, through the purchase flow.
class CCBuyPassesCommand : public TypedBaseCommand<CCBuyPassesCommand> {
 public:
  MPGiftingCommand::GiftingAction giftingAction;

 private:
  Routine RunInternal() override {
    NotBuilt("clubs: choosing passes for the members");
    co_return;
  }
};

// Adds credits to the prize of a club's leaderboard, through the purchase flow.
class CCHomeLeaderboardsAddPrizesCommand : public TypedBaseCommand<CCHomeLeaderboardsAddPrizesCommand> {
 public:
  enum class PurchaseSource { Goal, XP };

  std::int32_t prizeAmount = 0;
  PurchaseSource purchaseSource = PurchaseSource::Goal;

 private:
  Routine RunInternal() override {
    NotBuilt("clubs: choosing a prize for a leaderboard");
    co_return;
  }
};
