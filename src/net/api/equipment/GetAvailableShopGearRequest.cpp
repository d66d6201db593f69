/*
 * Reads the gear on offer and the next refresh time.
 */
#include "net/api/equipment/GetAvailableShopGearRequest.h"

void GetAvailableShopGearResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("ShopGearItems", "e", gearShopItems);
  f.Attribute("UtcNextItemRefreshTime", utcNextItemRefreshTime);
}
