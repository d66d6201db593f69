#pragma once
#include "net/transport/store/StoreRequest.h"

// The game ids of items that a player can own only once.
class GetSingleInventoryIdsRequest final : public StoreRequest<std::vector<std::string>> {
 public:
  GetSingleInventoryIdsRequest() : StoreRequest("/zazuraz/setting/SingleInventoryGameObjectIds", Access::Bearer) {
    replyName = "ArrayOfString";
  }
};
