/*
 * Writes the chosen ball and clubs into the form.
 */
#include "net/api/inventory/SaveEquipmentRequest.h"

#include "net/transport/FormFields.h"

void SaveEquipmentRequest::AddFields(FormFields& form) const {
  form.Add("ballId", ballId);
  form.Add("clubIds", clubIds);
}
