#include "net/api/equipment/GetGearProgressRequest.h"

void GearProgressData::Fields(XmlFields& f) {
  f.Attribute("GearCode", gearCode);
  f.Attribute("Level", gearLevel);
  f.Attribute("CardCount", gearCardCount);
}

void GetGearProgressResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("GearProgress", "e", allGearProgress);
}
