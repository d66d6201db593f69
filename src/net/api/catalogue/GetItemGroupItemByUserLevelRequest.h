#pragma once
#include "engine/data/Guid.h"
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"
#include "shop/catalogue/ItemWrapper.h"

// The item of a group that suits the player's level. `player` is a `csUserId` or a user name.
class GetItemGroupItemByUserLevelRequest final : public StoreRequest<ItemGroupItem> {
 public:
  GetItemGroupItemByUserLevelRequest(Guid itemGroupId, const std::string& player)
      : StoreRequest(UrlPath("/zazuraz/itemgroupitem/{}/userlevel/{}", itemGroupId, player), Access::Bearer) {}
};
