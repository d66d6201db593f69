/*
 * Rents an item for a duration fixed at construction, while promo type and currency stay
 * adjustable until sending; SpendingRequest parses recommendations from the reply if they were
 * requested.
 */
#pragma once
#include "engine/data/Guid.h"
#include "net/api/inventory/SpendingRequest.h"
#include "net/transport/FormFields.h"

class RentItemRequest final : public SpendingRequest {
 public:
  ItemRentalPromoType promoType = ItemRentalPromoType::None;
  ItemCurrency currency = ItemCurrency::Credits;

  RentItemRequest(Guid itemId, ItemRentalDuration duration)
      : SpendingRequest(UrlPath("/zazuraz/item/{}/rent", itemId)), duration(duration) {}

 private:
  void AddFields(FormFields& form) const override;

  const ItemRentalDuration duration;
};
