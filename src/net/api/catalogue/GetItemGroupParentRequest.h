#pragma once
#include "net/api/catalogue/SingleItemRequest.h"
#include "net/transport/FormFields.h"

// The item that a group belongs to.
class GetItemGroupParentRequest final : public SingleItemRequest {
 public:
  explicit GetItemGroupParentRequest(const std::string& itemGroupId)
      : SingleItemRequest(UrlPath("/zazuraz/itemgroupitem/{}/parent", itemGroupId)) {}
};
