/*
 * Ties the reply's BallEffectCount attribute to ballEffectCount, a plain number.
 */
#include "net/api/equipment/SetEquippedBallEffectRequest.h"

void SetEquippedBallEffectResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("BallEffectCount", ballEffectCount);
}
