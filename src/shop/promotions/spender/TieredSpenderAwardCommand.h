#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "shop/promotions/spender/TieredSpenderModel.h"

class ClickListener;
class TieredSpenderAwardPanel;

// Shows the rewards for the credits spent, or the distance to the next tier, and offers to redeem.
class TieredSpenderAwardCommand final : public TypedBaseCommand<TieredSpenderAwardCommand> {
 public:
  enum class Result { None, Close, Success };  // the last: the server has granted the rewards
  using Tier = TieredSpenderModel::Tier;

  // The bar fills from `from` to the credits spent; with -1 it shows them at once.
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
