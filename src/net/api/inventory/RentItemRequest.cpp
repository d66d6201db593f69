/*
 * Writes the rental's terms and the inherited recommendations flag into the form.
 */
#include "net/api/inventory/RentItemRequest.h"

void RentItemRequest::AddFields(FormFields& form) const {
  form.Add("duration", duration);
  form.Add("promoType", promoType);
  form.Add("currency", currency);
  form.Add("returnRecommendations", returnRecommendations);
}
