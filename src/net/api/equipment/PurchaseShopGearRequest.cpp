/*
 * Ties the reply's ShopGearItems list of "e" entries to gearShopItems.
 */
#include "net/api/equipment/PurchaseShopGearRequest.h"

void PurchaseShopGearResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("ShopGearItems", "e", gearShopItems);
}
