#include "net/api/inventory/GetPlayerInventoryRequest.h"

#include "net/transport/FormFields.h"

void GetPlayerInventoryRequest::AddQuery(UriQueryBuilder& query) const {
  if (equippedOnly) query.Add("equipped", true);
  if (includeRentals) query.Add("rentals", true);
  if (topShop) query.Add("topShop", true);
  query.Add("returnRecommended", returnRecommended);
}

std::string GetPlayerInventoryRequest::GetUrlPath() const {
  return UrlPath("/zazuraz/items/inventory/{}", itemType == ItemType::None ? std::string() : NameOf(itemType));
}
