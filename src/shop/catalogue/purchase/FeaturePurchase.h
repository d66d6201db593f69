#pragma once
#include <functional>
#include <optional>

#include "engine/data/Guid.h"
#include "net/transport/Request.h"
#include "shop/catalogue/purchase/Spending.h"

class PurchaseItemRequest;
struct ItemWrapper;

// What a feature buys through the purchase flow without a page, and on which terms.
struct FeaturePurchase {
  // What happens when the player has less than the price.
  enum class WhenShort { SendsAnyway, Fails, FailsWithReason };

  Ref<Request> request;                     // absent: the feature has named nothing that can be bought
  std::optional<std::string> progressText;  // absent: no overlay
  std::int32_t price = 0;
  ItemCurrency currency = ItemCurrency::Credits;
  WhenShort whenShort = WhenShort::FailsWithReason;
  bool subtracts = true;          // otherwise the balance changes only when the server or the creator says so
  bool waitsAFrame = false;       // before anything else
  bool refreshesGame = false;     // the round that is being played gets the purchase at once
  Spending::Proof wasCarriedOut;  // without one the balance tells
  std::function<void()> onPaid;
  std::function<void()> onGameRefreshed;
  std::function<void(bool isBought)> report;  // takes the place of the flow's result
};

// What is bought in the middle of a round. The player reads its name while they wait.
namespace PurchaseInRound {
FeaturePurchase Buy(const std::string& itemId, std::optional<std::string> groupKey, const std::string& name,
                    std::int32_t price);
FeaturePurchase BuyAndEquip(const std::string& itemId, std::optional<std::string> groupKey, const std::string& name,
                            std::int32_t price);
FeaturePurchase Refill(const Guid& itemId, const std::string& groupKey, const std::string& name, std::int32_t price);
}  // namespace PurchaseInRound

// Orders the option of that price, or else the first.
Ref<PurchaseItemRequest> OrderToKeep(const ItemWrapper& wanted, std::optional<std::int32_t> price);
