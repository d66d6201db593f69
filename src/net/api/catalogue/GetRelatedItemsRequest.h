#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"
#include "shop/catalogue/ItemList.h"

// Items that go with an item, for one currency or for both. Nothing in the game uses it yet.
class GetRelatedItemsRequest final : public StoreRequest<ItemList> {
 public:
  explicit GetRelatedItemsRequest(const std::string& itemId, ItemCurrency currency = ItemCurrency::None)
      : StoreRequest(UrlPath("/zazuraz/items/related/{}", itemId), Access::Bearer), currency(currency) {}

 private:
  void AddQuery(UriQueryBuilder& query) const override {
    if (currency != ItemCurrency::None) query.Add("currency", currency);
  }

  const ItemCurrency currency;
};
