/*
 * Requests the items of one brand, with optional filter, sort order and paging that callers set as
 * fields.
 */
#pragma once
#include "engine/data/Guid.h"
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"
#include "shop/catalogue/ItemList.h"

class GetItemsByBrandRequest final : public StoreRequest<ItemList> {
 public:
  std::optional<ItemFilter> filter;
  std::optional<ItemSortOrder> sort;
  /* No default is set here for the page size or the index. */
  std::optional<std::int32_t> pageSize, pageIndex;

  explicit GetItemsByBrandRequest(Guid brandId)
      : StoreRequest(UrlPath("/zazuraz/items/brand/{}", brandId), Access::Bearer) {}

  void AddQuery(UriQueryBuilder& query) const override;
};
