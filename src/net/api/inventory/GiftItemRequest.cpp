#include "net/api/inventory/GiftItemRequest.h"

void GiftItemRequest::AddFields(FormFields& form) const {
  form.Add("recipient", recipient);
  form.Add("quantity", quantity);
  form.AddIfSet("groupKey", groupKey);
  form.AddIfSet("message", message);
  form.Add("returnRecommendations", returnRecommendations);
}
