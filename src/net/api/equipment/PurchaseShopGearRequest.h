/*
 * Buys shop gear by its code and takes back a list of shop gear items.
 */
#pragma once
#include "net/records/SetBonusRewards.h"
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

struct PurchaseShopGearResponse : BaseResponse {
  std::vector<ShopGearItem> gearShopItems;
  void Fields(XmlFields& f);
};

class PurchaseShopGearRequest final : public GameServerRequest<PurchaseShopGearResponse> {
 public:
  std::string gearCode;

  /* Not repeatable, since sending a purchase again could buy twice. */
  PurchaseShopGearRequest() : GameServerRequest("PurchaseShopGear") { isRepeatable = false; }

 private:
  /* The code goes out only if it's set. */
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.AddIfSet("GearCode", gearCode); }
};
