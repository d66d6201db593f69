#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"
#include "shop/catalogue/ItemWrapper.h"

// The replacement for a used-up item, by that item's id or game id.
class GetItemReplacementRequest final : public StoreRequest<ItemWrapper> {
 public:
  explicit GetItemReplacementRequest(const std::string& itemId)
      : StoreRequest(UrlPath("/zazuraz/item/{}/replacement", itemId), Access::Bearer) {}
};
