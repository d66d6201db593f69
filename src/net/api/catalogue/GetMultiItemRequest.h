/*
 * Requests several items at once; callers fill either list of ids or both before sending.
 */
#pragma once
#include "engine/data/Guid.h"
#include "net/transport/store/StoreRequest.h"
#include "shop/catalogue/ItemList.h"

class GetMultiItemRequest final : public StoreRequest<ItemList> {
 public:
  std::vector<std::string> gameItemIds;
  std::vector<Guid> itemIds;

  GetMultiItemRequest() : StoreRequest("", Access::Bearer) {}

  std::string GetUrlPath() const override;
};
