/*
 * Spreads the one chosen boost type over three flags, one for each type, and adds the setting for
 * the green.
 */
#include "net/api/equipment/SetCountSpeedUpBoostRequest.h"

#include "net/transport/game/RequestParameters.h"

void SetCountSpeedUpBoostRequest::AddRequestParameters(RequestParameters& parameters) const {
  // For Plus, the three flags are false, true, false.
  parameters.Add("CountSpeedUpBoost", speedUpBoostType == SpeedUpBoostType::Regular);
  parameters.Add("CountSpeedUpBoostPlus", speedUpBoostType == SpeedUpBoostType::Plus);
  parameters.Add("CountSpeedUpBoostUltra", speedUpBoostType == SpeedUpBoostType::Ultra);
  parameters.Add("UseSpeedUpBoostOnGreen", useSpeedUpBoostOnGreen);
}
