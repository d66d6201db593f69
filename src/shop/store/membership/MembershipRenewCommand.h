#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "shop/gear/PowerUpItem.h"

class MembershipRenewPanel;

// Shows the player's membership, and asks whether to renew or upgrade it.
class MembershipRenewCommand final : public TypedBaseCommand<MembershipRenewCommand> {
 public:
  enum class ResultType { Buy, UpgradeToPremier, None };
  ResultType result = ResultType::None;

  static Ref<MembershipRenewCommand> Create(BaseCommand* parent, const PowerUpItem& membership);

 private:
  Routine RunInternal() override;
  Routine FindDiscount();

  PowerUpItem premierMembershipItem;
  Ref<MembershipRenewPanel> dialogPanel;
};
