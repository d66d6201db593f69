#pragma once
#include <memory>

#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

class PurchaseBallPanel;
struct ItemWrapper;

// Buys a ball effect in the middle of a game, and tells the player itself when that fails.
class PurchaseBallEffectCommand final : public TypedBaseCommand<PurchaseBallEffectCommand> {
 public:
  Weak<PurchaseBallPanel> purchaseBallPanel;
  std::shared_ptr<ItemWrapper> item;
  std::string groupSetKeyId;
  bool refillPurchase = false;

 private:
  Routine RunInternal() override {
    NotBuilt("equipment: buying a ball effect");
    co_return;
  }
};
