#pragma once
#include "core/commands/TypedBaseCommand.h"

// Buys with the player's credits or coins, whatever a screen has to sell.
class PurchaseFlowCommand final : public TypedBaseCommand<PurchaseFlowCommand> {
 public:
  enum class InAppSubPanel { Credits, Coins };
  enum class Result { Failed, Success, Cancelled };

  static Ref<PurchaseFlowCommand> Create(BaseCommand* parent, InAppSubPanel page);

  Result result = Result::Failed;

 private:
  Routine RunInternal() override;
};
