#include "net/api/inventory/EquipPlayerItemsRequest.h"

#include "net/transport/FormFields.h"

void EquipPlayerItemsRequest::AddFields(FormFields& form) const {
  form.Add("itemType", itemType);
  form.Add("gameObjectId", gameObjectId);
}
