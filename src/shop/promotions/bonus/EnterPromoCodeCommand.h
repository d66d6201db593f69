#pragma once
#include "shop/promotions/bonus/BonusSectionCommand.h"

class RedeemCodeRequest;

// The section in which the player redeems a code. The store decides on the reward.
class EnterPromoCodeCommand final : public BonusSectionCommand<EnterPromoCodeCommand> {
 private:
  Routine RunInternal() override;
  Routine Redeem(std::string code);
};

// Tells why the store has refused a code.
class PromoCodeErrorCommand final : public TypedBaseCommand<PromoCodeErrorCommand> {
 public:
  static Ref<PromoCodeErrorCommand> Create(BaseCommand* parent, const RedeemCodeRequest& request);

 private:
  Routine RunInternal() override;

  std::string message;
};
