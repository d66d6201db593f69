/*
 * Builds the path and query for a category's items, with brand ids as extra path segments.
 */
#include "net/api/catalogue/GetItemsByCategoryRequest.h"

#include "core/config/EnvironmentConfig.h"
#include "net/transport/FormFields.h"

void GetItemsByCategoryRequest::AddQuery(UriQueryBuilder& query) const {
  query.AddIfSet("filter", filter);
  query.AddIfSet("sort", sort);
  query.AddIfSet("pageSize", pageSize);
  // This endpoint is given the index as pageNumber, unlike the brand request, which sends
  // pageIndex.
  query.AddIfSet("pageNumber", pageIndex);
  query.Add("topshop", topShop);
  query.Add("thumbnails", thumbnails);
  // Sent in development environments only.
  if (EnvironmentConfig::Instance().IsDevEnvironment()) query.Add("refreshCache", true);
}

std::string GetItemsByCategoryRequest::GetUrlPath() const {
  const std::string path = UrlPath("/zazuraz/items/category/{}", category);
  // Without brands the separating slash is left off too.
  return brandIds.empty() ? path : path + '/' + JoinSegments(brandIds);
}
