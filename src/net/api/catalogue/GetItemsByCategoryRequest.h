/*
 * Requests the items of one category, optionally narrowed to brands, filtered, sorted and paged.
 */
#pragma once
#include "net/transport/store/StoreRequest.h"
#include "shop/catalogue/ItemList.h"

class UriQueryBuilder;

class GetItemsByCategoryRequest final : public StoreRequest<ItemList> {
 public:
  std::vector<std::string> brandIds;
  std::optional<ItemFilter> filter;
  std::optional<ItemSortOrder> sort;
  std::optional<std::int32_t> pageSize, pageIndex;
  bool topShop = false, thumbnails = false;

  /* The base gets an empty path because GetUrlPath() makes it from the category and from what
     brandIds holds by then. */
  explicit GetItemsByCategoryRequest(ItemCategory category) : StoreRequest("", Access::Bearer), category(category) {}

  std::string GetUrlPath() const override;
  void AddQuery(UriQueryBuilder& query) const override;

 private:
  const ItemCategory category;
};
