/*
 * Sells a fixed list of items in one request. The reply separates sold guids from unsold ones,
 * which carry a number each, so a sale may succeed in part.
 */
#pragma once
#include "engine/data/Guid.h"
#include "engine/data/SerializableDictionary.h"
#include "net/transport/store/StoreRequest.h"

class FormFields;

struct SellResponse {
  static constexpr const char* XmlName = "SellResponse";

  std::int32_t count = 0, amount = 0;
  std::vector<Guid> soldItems;
  SerializableDictionary<Guid, std::int32_t> unsoldItems;
  void Fields(XmlFields& f);
};

class SellItemsRequest final : public StoreRequest<SellResponse> {
 public:
  explicit SellItemsRequest(std::vector<Guid> items)
      : StoreRequest("/zazuraz/items/sell", Access::Bearer), items(std::move(items)) {
    /* Selling changes the inventory, so the request is marked as not repeatable. */
    isRepeatable = false;
  }

 private:
  void AddFields(FormFields& form) const override;

  const std::vector<Guid> items;
};
