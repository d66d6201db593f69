/*
 * Requests the store's brands, optionally for one category and with an order cutoff.
 */
#pragma once
#include "core/terms/ItemCategory.h"
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"
#include "shop/catalogue/Brand.h"

class UriQueryBuilder;

class GetBrandsRequest final : public StoreRequest<std::vector<Brand>> {
 public:
  std::optional<ItemCategory> category;
  std::optional<std::int32_t> orderCutoff;

  /* The path is left empty because GetUrlPath() supplies it, so category can still be set after
     construction. */
  GetBrandsRequest() : StoreRequest("", Access::Bearer) { replyName = "ArrayOfBrand"; }

  std::string GetUrlPath() const override;
  void AddQuery(UriQueryBuilder& query) const override { query.AddIfSet("orderCutoff", orderCutoff); }
};
