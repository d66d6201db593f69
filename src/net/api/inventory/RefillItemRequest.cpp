/*
 * Fills the refill form, adding the node id during a game.
 */
#include "net/api/inventory/RefillItemRequest.h"

void RefillItemRequest::AddFields(FormFields& form) const {
  form.Add("isInGame", isInGame);
  // Left out of the form entirely when isInGame is false.
  if (isInGame) form.Add("nodeId", GetNodeID());
  form.AddIfSet("groupKey", groupKey);
}
