#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/api/catalogue/GetAvailableInGameRequest.h"
#include "shop/equipment/balls/BallPurchaseNotification.h"

struct ItemWrapper;

// Offers more balls in the middle of a game.
class PurchaseBallCommand final : public TypedBaseCommand<PurchaseBallCommand> {
 public:
  using BallPurchaseNotification = ::BallPurchaseNotification;

  // What the purchase flow buys
  BallPurchaseNotification notificationType = BallPurchaseNotification::None;
  std::optional<RefillableItem> ballSetItem;
  std::shared_ptr<ItemWrapper> itemWrapper;  // in its place
  std::string replacementPurchaseId;         // of the definition
};
