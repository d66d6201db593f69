/*
 * Joins game ids and Guids into one idList, game ids first.
 */
#include "net/api/catalogue/GetMultiItemRequest.h"

#include "net/transport/FormFields.h"

std::string GetMultiItemRequest::GetUrlPath() const {
  // Works on a copy, so that repeated calls give the same path.
  std::vector<std::string> ids = gameItemIds;
  for (const Guid& id : itemIds) ids.push_back(ToText(id));
  return "/zazuraz/items?idList=" + JoinSegments(ids);
}
