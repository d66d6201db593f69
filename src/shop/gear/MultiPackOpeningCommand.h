/*
 * Collects rewards in the order in which they are added; AddReward stores a copy of each one and
 * keeps duplicates.
 */
#pragma once
#include <vector>

#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"
#include "net/records/Reward.h"

// Opens packs of rewards, one after the other.
class MultiPackOpeningCommand final : public TypedBaseCommand<MultiPackOpeningCommand> {
 public:
  void AddReward(const Reward& reward) { rewards.push_back(reward); }

 private:
  Routine RunInternal() override { co_return NotBuilt("gear: opening packs"); }

  std::vector<Reward> rewards;
};
