#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"

struct RefillableItem {
  static constexpr const char* XmlName = "RefillableItem";

  std::string itemType, itemSubType, parentItemId, childItemId, groupKey, name;
  std::int32_t price = 0;
  void Fields(XmlFields& f);
};

// Whether an item can be bought again during a game, and for how much.
class GetAvailableInGameRequest final : public StoreRequest<RefillableItem> {
 public:
  explicit GetAvailableInGameRequest(const std::string& gameItemId)
      : StoreRequest(UrlPath("/zazuraz/itemgroupitem/{}/refillable", gameItemId), Access::Bearer) {}
};
