#include "net/api/equipment/SetBallEffectsRequest.h"

void SetBallEffectsRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("BallEffectCode", fxCode);
  parameters.AddIfSet("BallEffectSubCode", ballEffectSubCode);
}
