#pragma once
#include "net/transport/StoreRequest.h"
#include "shop/catalogue/Item.h"

// The item that a group belongs to.
class GetItemGroupParentRequest final : public StoreRequest<Item> {
 public:
  explicit GetItemGroupParentRequest(const std::string& itemGroupId)
      : StoreRequest(UrlPath("/zazuraz/itemgroupitem/{}/parent", itemGroupId), Access::Bearer) {
    replyName = "Item";
  }
};
