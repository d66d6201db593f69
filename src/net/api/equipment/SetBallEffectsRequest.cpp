/*
 * Sends the effect code every time, and the sub code only if it's set.
 */
#include "net/api/equipment/SetBallEffectsRequest.h"

#include "net/transport/game/RequestParameters.h"

void SetBallEffectsRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("BallEffectCode", fxCode);
  parameters.AddIfSet("BallEffectSubCode", ballEffectSubCode);
}
