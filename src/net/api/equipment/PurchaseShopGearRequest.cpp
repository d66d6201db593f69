#include "net/api/equipment/PurchaseShopGearRequest.h"

#include "net/transport/game/RequestParameters.h"

void PurchaseShopGearResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("ShopGearItems", "e", gearShopItems);
}
