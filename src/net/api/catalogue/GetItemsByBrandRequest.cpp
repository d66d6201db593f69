/*
 * Passes the optional filter, sort order and paging to the query, where the page goes by the name
 * pageIndex.
 */
#include "net/api/catalogue/GetItemsByBrandRequest.h"

void GetItemsByBrandRequest::AddQuery(UriQueryBuilder& query) const {
  query.AddIfSet("filter", filter);
  query.AddIfSet("sort", sort);
  query.AddIfSet("pageSize", pageSize);
  query.AddIfSet("pageIndex", pageIndex);
}
