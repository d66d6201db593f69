#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"
#include "shop/catalogue/ItemWrapper.h"

// What to buy when an item is used up, by the id or the game id of that item.
class GetItemReplacementRequest final : public StoreRequest<ItemWrapper> {
 public:
  explicit GetItemReplacementRequest(const std::string& itemId)
      : StoreRequest(UrlPath("/zazuraz/item/{}/replacement", itemId), Access::Bearer) {}
};
