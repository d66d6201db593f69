#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

class InGameOffer;
class PurchaseBallPanel;
struct FeaturePurchase;
struct ItemWrapper;

// Buys a ball effect during a game, and reports a failure to the player.
class PurchaseBallEffectCommand final : public TypedBaseCommand<PurchaseBallEffectCommand> {
 public:
  Weak<PurchaseBallPanel> purchaseBallPanel;
  std::shared_ptr<ItemWrapper> item;
  std::string groupSetKeyId;
  bool refillPurchase = false;

  void SetVisible(bool isVisible);  // only while the command runs

 private:
  Routine RunInternal() override;
  Routine PutToUse();
  bool IsFlag() const;
  FeaturePurchase PurchaseBallEffectInGame() const;

  Ref<InGameOffer> offer;
};
