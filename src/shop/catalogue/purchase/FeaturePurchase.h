#pragma once
#include <functional>
#include <optional>

#include "engine/data/Guid.h"
#include "net/transport/Request.h"
#include "shop/catalogue/purchase/Spending.h"

class PurchaseItemRequest;
struct ItemWrapper;

// A purchase that a feature makes through the purchase flow without a page.
struct FeaturePurchase {
  // Applies if the balance is below the price.
  enum class WhenShort { SendsAnyway, Fails, FailsWithReason };

  Ref<Request> request;                     // null: nothing to buy
  std::optional<std::string> progressText;  // nullopt: no progress overlay
  std::int32_t price = 0;
  ItemCurrency currency = ItemCurrency::Credits;
  WhenShort whenShort = WhenShort::FailsWithReason;
  bool subtracts = true;          // false: the server's reply or the caller updates the balance
  bool waitsAFrame = false;       // before anything else
  bool refreshesGame = false;     // updates the running round after the purchase
  Spending::Proof wasCarriedOut;  // null: checks the balance
  std::function<void()> onPaid;
  std::function<void()> onGameRefreshed;
  std::function<void(bool isBought)> report;  // receives the outcome instead of `PurchaseFlowCommand::result`
};

// Purchases during a round. The progress overlay shows the item's name.
namespace PurchaseInRound {
FeaturePurchase Buy(const std::string& itemId, std::optional<std::string> groupKey, const std::string& name,
                    std::int32_t price);
FeaturePurchase BuyAndEquip(const std::string& itemId, std::optional<std::string> groupKey, const std::string& name,
                            std::int32_t price);
FeaturePurchase Refill(const Guid& itemId, const std::string& groupKey, const std::string& name, std::int32_t price);
}  // namespace PurchaseInRound

// Returns a request for the option with this price, or else for the first option.
Ref<PurchaseItemRequest> OrderToKeep(const ItemWrapper& wanted, std::optional<std::int32_t> price);
