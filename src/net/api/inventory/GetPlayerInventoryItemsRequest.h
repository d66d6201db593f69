#pragma once
#include "net/transport/store/StoreRequest.h"
#include "shop/catalogue/ItemList.h"

class UriQueryBuilder;

// A player's items, as a list.
class GetPlayerInventoryItemsRequest final : public StoreRequest<ItemList> {
 public:
  ItemType itemType = ItemType::None;
  bool equippedOnly = false, includeRentals = false;
  std::int32_t csUserId = 0;  // 0: the signed-in player

  GetPlayerInventoryItemsRequest() : StoreRequest("", Access::Bearer) {}

  std::string GetUrlPath() const override;
  void AddQuery(UriQueryBuilder& query) const override;
};
