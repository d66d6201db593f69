#include "net/api/inventory/GetPlayerInventoryItemsRequest.h"

#include "net/transport/FormFields.h"

void GetPlayerInventoryItemsRequest::AddQuery(UriQueryBuilder& query) const {
  if (equippedOnly) query.Add("equipped", true);
  if (includeRentals) query.Add("rentals", true);
  if (csUserId) query.Add("userID", csUserId);
}

std::string GetPlayerInventoryItemsRequest::GetUrlPath() const {
  return UrlPath("/zazuraz/items/inventory/{}", itemType == ItemType::None ? std::string() : NameOf(itemType));
}
