#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "shop/promotions/spender/TieredSpenderModel.h"

class ClickListener;
class TieredSpenderAwardPanel;

// Tells what the credits that were spent have earned, or how far the next tier is, and offers to redeem.
class TieredSpenderAwardCommand final : public TypedBaseCommand<TieredSpenderAwardCommand> {
 public:
  enum class Result { None, Close, Success };  // the last: the server has granted the rewards
  using Tier = TieredSpenderModel::Tier;

  // The bar fills from `from` credits on; with -1 it stands at those that are spent.
  static Ref<TieredSpenderAwardCommand> Create(BaseCommand* parent, const TieredSpenderModel& model, std::int64_t from,
                                               const std::optional<Tier>& newRedeemableTier);

  Result result = Result::None;

 private:
  Routine RunInternal() override;
  const Tier* FindDisplayTier() const;
  std::vector<Reward> RewardsUpTo(const Tier& displayTier) const;
  Routine PlayUnlessSkipped(Routine phase);
  Routine Redeem(bool isNewTier);

  TieredSpenderModel model;
  std::int64_t from = -1;
  std::optional<Tier> newRedeemableTier;
  Ref<TieredSpenderAwardPanel> panel;
  Ref<ClickListener> clicks;
};
