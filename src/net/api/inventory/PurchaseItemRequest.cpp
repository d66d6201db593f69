#include "net/api/inventory/PurchaseItemRequest.h"

void PurchaseItemRequest::AddFields(FormFields& form) const {
  form.Add("quantity", quantity);
  form.AddIfSet("groupKey", groupKey);
  form.AddIfSet("autoEquip", autoEquip);
  form.AddIfSet("isInGame", isInGame);
  if (isInGame == true) form.Add("nodeId", GetNodeID());
  form.Add("isInVelmoraGame", isInVelmoraGame);
  form.Add("returnRecommendations", returnRecommendations);
}
