#pragma once
#include "net/api/catalogue/SingleItemRequest.h"
#include "net/transport/FormFields.h"

// The parent item of a set, by the id or game id of any item in the set. Nothing in the game uses it yet.
class GetItemSetItemRequest final : public SingleItemRequest {
 public:
  explicit GetItemSetItemRequest(const std::string& itemId)
      : SingleItemRequest(UrlPath("/zazuraz/itemsetitem/{}/parent", itemId)) {}
};
