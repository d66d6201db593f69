#include "net/api/equipment/SetEquippingRequest.h"

#include "net/records/ActorData.h"

void SetEquippingRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("Equipping", MpPlayerEquipStateHelper::Encode(MpPlayerEquipState::SettingUp));
  parameters.Add("IsHost", isHost);
}
