/*
 * Fetches the owned equipment in one reply, together with the terms of a rental discount; the
 * request adds no parameters.
 */
#pragma once
#include "engine/data/DateTime.h"
#include "net/transport/game/GameServerRequest.h"
#include "shop/equipment/OwnedEquipmentData.h"

struct GetInventoryResponse : BaseResponse {
  DateTime dateTime;
  std::vector<ClubItemData> clubItems;
  std::vector<BallItemData> ballItems;
  std::vector<BagItemData> bagItems;
  // Optional, so that a discount the reply leaves out can be told from one of 0.
  std::optional<std::int32_t> rentalPurchaseDiscountPercent, rentalPurchaseDiscountSeconds;
  void Fields(XmlFields& f);
};

// The clubs, balls and bags of the player.
class GetInventoryRequest final : public GameServerRequest<GetInventoryResponse> {
 public:
  GetInventoryRequest() : GameServerRequest("GetInventory") {}
};
