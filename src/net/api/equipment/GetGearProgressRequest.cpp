#include "net/api/equipment/GetGearProgressRequest.h"

#include "net/transport/game/RequestParameters.h"

void GetGearProgressResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("GearProgress", "e", allGearProgress);
}
