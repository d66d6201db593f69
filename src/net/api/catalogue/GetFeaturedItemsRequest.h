#pragma once
#include "core/terms/Tier.h"
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"
#include "shop/catalogue/ItemList.h"

// The store's recommendations for players of a level. Nothing in the game uses it yet.
class GetFeaturedItemsRequest final : public StoreRequest<ItemList> {
 public:
  GetFeaturedItemsRequest(Tier tier, std::int32_t level)
      : StoreRequest(UrlPath("/zazuraz/items/featured/{}/{}", tier, level), Access::Bearer) {}
};
