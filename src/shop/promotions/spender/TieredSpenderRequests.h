#pragma once
#include "net/transport/ExecuteRequestCommand.h"
#include "shop/promotions/spender/TieredSpenderModel.h"

// Loads the event and the player's progress.
class LoadTieredSpenderProgressCommand final : public TypedBaseCommand<LoadTieredSpenderProgressCommand> {
 public:
  TieredSpenderModel model;  // invalid when the player gave up, or no event runs
  bool hasNoEvent = false;
  bool isQuiet = false;

 private:
  Routine RunInternal() override;
};

// Redeems all tiers that are reached, opens the packs among their rewards, and has the model loaded again.
class RedeemTieredSpenderRewardsCommand final : public TypedBaseCommand<RedeemTieredSpenderRewardsCommand> {
 public:
  ExecuteRequestCommand::Result result = ExecuteRequestCommand::Result::Failed;

 private:
  Routine RunInternal() override;
  Routine OpenPacks(std::vector<Reward> rewards);
};
