/*
 * Reports the player's equipping state and whether the player is the host.
 */
#include "net/api/equipment/SetEquippingRequest.h"

#include "net/records/ActorData.h"
#include "net/transport/game/RequestParameters.h"

void SetEquippingRequest::AddRequestParameters(RequestParameters& parameters) const {
  // The state is always SettingUp; this request can't report another.
  parameters.Add("Equipping", MpPlayerEquipStateHelper::Encode(MpPlayerEquipState::SettingUp));
  parameters.Add("IsHost", isHost);
}
