/*
 * Sends the guids to sell as one text and reads the sale's outcome.
 */
#include "net/api/inventory/SellItemsRequest.h"

#include "net/transport/FormFields.h"

void SellItemsRequest::AddFields(FormFields& form) const {
  std::string ids;
  // Guids A and B give "A,B"; an empty list gives "".
  for (const Guid& id : items) ids += (ids.empty() ? "" : ",") + ToText(id);
  form.Add("items", ids);
}

void SellResponse::Fields(XmlFields& f) {
  f.Element("Count", count);
  f.Element("Amount", amount);
  f.List("SoldItems", "guid", soldItems);
  f.Element("UnsoldItems", unsoldItems);
}
