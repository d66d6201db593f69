#pragma once
#include "net/transport/store/StoreRequest.h"
#include "shop/catalogue/Item.h"

class UriQueryBuilder;

struct SellableItem {
  std::shared_ptr<Item> item;
  bool isEquipped = false;
  std::int32_t sellPrice = 0;
  void Fields(XmlFields& f);
};

struct SellableItemList {
  static constexpr const char* XmlName = "SellableItemList";

  std::int32_t totalItems = 0;
  std::vector<SellableItem> items;
  void Fields(XmlFields& f);
};

// The player's items that the store buys back.
class GetSellableItemsRequest final : public StoreRequest<SellableItemList> {
 public:
  explicit GetSellableItemsRequest(bool onlyUnequipped)
      : StoreRequest("/zazuraz/items/sellable", Access::Bearer), onlyUnequipped(onlyUnequipped) {}

  void AddQuery(UriQueryBuilder& query) const override;

 private:
  const bool onlyUnequipped;
};
