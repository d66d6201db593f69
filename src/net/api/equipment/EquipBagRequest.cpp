/*
 * Sends the bag and set to equip.
 */
#include "net/api/equipment/EquipBagRequest.h"

#include "net/transport/game/RequestParameters.h"

void EquipBagRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("BagId", bagId);
  // Set 2 goes out as "2", but 0 as empty text.
  parameters.Add("BagSetNumber", bagSetNumber ? std::to_string(bagSetNumber) : std::string());
}
