#pragma once
#include "net/api/catalogue/SingleItemRequest.h"
#include "net/transport/FormFields.h"

// The item that a set belongs to, by the id or the game id of one of the set. Nothing in the game uses it yet.
class GetItemSetItemRequest final : public SingleItemRequest {
 public:
  explicit GetItemSetItemRequest(const std::string& itemId)
      : SingleItemRequest(UrlPath("/zazuraz/itemsetitem/{}/parent", itemId)) {}
};
