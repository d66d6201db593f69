/*
 * Ties the reply's GearProgress list of "e" entries to allGearProgress.
 */
#include "net/api/equipment/GetGearProgressRequest.h"

void GetGearProgressResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("GearProgress", "e", allGearProgress);
}
