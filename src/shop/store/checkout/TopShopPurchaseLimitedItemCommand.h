#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

struct TopShopData;

// Buys one card of a piece of limited apparel, which the game server sells and not the store.
class TopShopPurchaseLimitedItemCommand final : public TypedBaseCommand<TopShopPurchaseLimitedItemCommand> {
 public:
  enum class Result { None, Purchased };
  Result result = Result::None;

  static Ref<TopShopPurchaseLimitedItemCommand> Create(BaseCommand* parent,
                                                       const std::shared_ptr<TopShopData>& shopData);

 private:
  Routine RunInternal() override;

  std::shared_ptr<TopShopData> shopData;
};
