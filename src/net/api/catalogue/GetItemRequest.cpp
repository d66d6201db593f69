/*
 * Turns the four switches into query parameters; a switch that is off is left out instead of being
 * sent as false.
 */
#include "net/api/catalogue/GetItemRequest.h"

void GetItemRequest::AddQuery(UriQueryBuilder& query) const {
  if (includeReviews) query.Add("reviews", true);
  if (includeRelatedItems) query.Add("related", true);
  if (rollUpSets) query.Add("rollUpSets", true);
  if (returnParent) query.Add("returnParent", true);
}
