#include "net/api/equipment/SetEquippedBallEffectRequest.h"

#include "net/transport/game/RequestParameters.h"

void SetEquippedBallEffectResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("BallEffectCount", ballEffectCount);
}
