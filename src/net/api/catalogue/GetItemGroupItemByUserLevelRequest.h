#pragma once
#include "engine/data/Guid.h"
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"
#include "shop/catalogue/ItemWrapper.h"

// The way to buy an item that fits a player, who is named by number or by name.
class GetItemGroupItemByUserLevelRequest final : public StoreRequest<ItemGroupItem> {
 public:
  GetItemGroupItemByUserLevelRequest(Guid itemGroupId, const std::string& player)
      : StoreRequest(UrlPath("/zazuraz/itemgroupitem/{}/userlevel/{}", itemGroupId, player), Access::Bearer) {}
};
