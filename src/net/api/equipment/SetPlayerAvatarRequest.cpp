/*
 * Sends the avatar's codes without checking whether they're set, unlike SetPlayerModelRequest,
 * where just the model code is sent without a check.
 */
#include "net/api/equipment/SetPlayerAvatarRequest.h"

#include "net/transport/game/RequestParameters.h"

void SetPlayerAvatarRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("ModelCode", modelCode);
  parameters.Add("SkinToneCode", skinToneCode);
  parameters.Add("FaceCode", faceCode);
  parameters.Add("HairStyleCode", hairStyleCode);
  parameters.Add("HandednessCode", hairStyleCode);  // the server expects the hair style here
}
