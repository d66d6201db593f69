#pragma once
#include "core/commands/TypedBaseCommand.h"

// Sells the catalogue's purchase item, a piece of limited apparel, on a page of the purchase flow.
class PurchaseLimitedItemCommand final : public TypedBaseCommand<PurchaseLimitedItemCommand> {
 public:
  enum class Result { None, Updated };
  Result result = Result::None;

 private:
  Routine RunInternal() override;
};
