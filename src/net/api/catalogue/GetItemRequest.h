#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"
#include "shop/catalogue/ItemWrapper.h"

// An item with the details for its page, by id or game id.
class GetItemRequest final : public StoreRequest<ItemWrapper> {
 public:
  bool includeReviews = false, includeRelatedItems = false, rollUpSets = false, returnParent = false;

  explicit GetItemRequest(const std::string& itemId)
      : StoreRequest(UrlPath("/zazuraz/item/{}", itemId), Access::Bearer) {}

  void AddQuery(UriQueryBuilder& query) const override;
};
