#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

class InGameOffer;
class PurchaseBallPanel;
struct FeaturePurchase;
struct ItemWrapper;

// Buys a ball effect in the middle of a game, and tells the player itself when that fails.
class PurchaseBallEffectCommand final : public TypedBaseCommand<PurchaseBallEffectCommand> {
 public:
  Weak<PurchaseBallPanel> purchaseBallPanel;
  std::shared_ptr<ItemWrapper> item;
  std::string groupSetKeyId;
  bool refillPurchase = false;

  void SetVisible(bool isVisible);  // while it runs

 private:
  Routine RunInternal() override;
  Routine PutToUse();
  bool IsFlag() const;
  FeaturePurchase PurchaseBallEffectInGame() const;

  Ref<InGameOffer> offer;
};
