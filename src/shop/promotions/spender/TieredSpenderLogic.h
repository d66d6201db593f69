#pragma once
#include "shop/promotions/spender/TieredSpenderModel.h"

// Remembers what the award screen last showed on this device, to find out what is new to the player.
namespace TieredSpenderLogic {
struct CreditSpentMovement {
  TieredSpenderModel model;
  std::int64_t from = 0, to = 0;
  std::optional<TieredSpenderModel::Tier> newRedeemableTier;

  bool IsValid() const { return from < to || newRedeemableTier; }
};

CreditSpentMovement GetCreditSpentMovement(const TieredSpenderModel& model);
void MarkAsSeen(const TieredSpenderModel& model);
}  // namespace TieredSpenderLogic
