/*
 * Buys a refill for the item whose id goes into the path, while the public fields set beforehand
 * supply the form.
 */
#pragma once
#include "engine/data/Guid.h"
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"

// Buys a refill of a consumable item.
class RefillItemRequest final : public StoreRequest<> {
 public:
  bool isInGame = false;
  std::string groupKey;

  explicit RefillItemRequest(Guid itemId)
      : StoreRequest(UrlPath("/zazuraz/itemgroupitem/{}/refill", itemId), Access::Bearer) {
    // Buying a refill must not be repeated as if it were a read.
    isRepeatable = false;
  }

 private:
  void AddFields(FormFields& form) const override;
};
