/*
 * Writes the preferences that have a value, so that the others stay out of the request. A value of
 * 0 is still sent, which is how a preference can be turned off.
 */
#include "net/api/players/SetPlayerPreferences.h"

#include "net/transport/game/RequestParameters.h"

void SetPlayerPreferences::AddRequestParameters(RequestParameters& parameters) const {
  parameters.AddIfSet("AutoActivateSponsorship", autoActivateSponsorship);
  parameters.AddIfSet("AutoAllowSponsorshipFund", autoAllowSponsorshipFund);
  parameters.AddIfSet("AutoActivateCCPass", autoActivateCCPass);
  parameters.AddIfSet("AutoAllowCCPassFund", autoAllowCCPassFund);
  parameters.AddIfSet("CustomEquipment", customEquipment);
}
