#include "net/api/equipment/GetBallEffectsRequest.h"

void BallEffect::Fields(XmlFields& f) {
  f.Attribute("Code", code);
  f.Attribute("SubCode", subCode);
  f.Attribute("Count", count);
  f.Attribute("IsEquipped", isEquipped);
}

void GetBallEffectsResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("BallEffects", "e", ballEffects);
}
