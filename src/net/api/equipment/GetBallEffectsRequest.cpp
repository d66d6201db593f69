/*
 * Ties the reply's BallEffects list of "e" entries to ballEffects.
 */
#include "net/api/equipment/GetBallEffectsRequest.h"

void GetBallEffectsResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("BallEffects", "e", ballEffects);
}
