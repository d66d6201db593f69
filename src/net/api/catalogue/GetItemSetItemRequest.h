#pragma once
#include "net/transport/StoreRequest.h"
#include "shop/catalogue/Item.h"

// The item that a set belongs to, by the id or the game id of one of the set.
class GetItemSetItemRequest final : public StoreRequest<Item> {
 public:
  explicit GetItemSetItemRequest(const std::string& itemId)
      : StoreRequest(UrlPath("/zazuraz/itemsetitem/{}/parent", itemId), Access::Bearer) {
    replyName = "Item";
  }
};
