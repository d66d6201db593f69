#pragma once
#include "net/api/inventory/SpendingRequest.h"
#include "net/transport/FormFields.h"

// Buys an item with credits or coins, by its id or its game id.
class PurchaseItemRequest final : public SpendingRequest {
 public:
  std::int32_t quantity = 1;
  std::optional<std::string> groupKey;
  std::optional<bool> autoEquip, isInGame;
  bool isInVelmoraGame = false;

  explicit PurchaseItemRequest(const std::string& itemId)
      : SpendingRequest(UrlPath("/zazuraz/item/{}/purchase", itemId)) {}

 private:
  void AddFields(FormFields& form) const override;
};
