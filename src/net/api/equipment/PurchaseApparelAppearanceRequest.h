/*
 * Buys an apparel appearance and takes back the gear worn for looks.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "shop/gear/PlayerEquippedGear.h"

struct PurchaseApparelAppearanceResponse : BaseResponse {
  PlayerEquippedGear playerAppearanceGear;
  void Fields(XmlFields& f);
};

class PurchaseApparelAppearanceRequest final : public GameServerRequest<PurchaseApparelAppearanceResponse> {
 public:
  /* Not repeatable, since sending a purchase again could buy twice. */
  PurchaseApparelAppearanceRequest() : GameServerRequest("PurchaseApparelAppearance") { isRepeatable = false; }
};
