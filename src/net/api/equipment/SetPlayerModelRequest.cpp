/*
 * Sends the model code with whichever of the other appearance codes are set, so a caller can fill
 * in just those it needs.
 */
#include "net/api/equipment/SetPlayerModelRequest.h"

#include "net/transport/game/RequestParameters.h"

void SetPlayerModelRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("ModelCode", modelCode);
  parameters.AddIfSet("SkinToneCode", skinToneCode);
  parameters.AddIfSet("FaceCode", faceCode);
  parameters.AddIfSet("HairStyleCode", hairStyleCode);
  parameters.AddIfSet("HairColorCode", hairColorCode);
}
