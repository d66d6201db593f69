/*
 * Asks the game server, without parameters, which gear the shop has available and when its items
 * will next be refreshed.
 */
#pragma once
#include "engine/data/DateTime.h"
#include "net/records/SetBonusRewards.h"
#include "net/transport/game/GameServerRequest.h"

struct GetAvailableShopGearResponse : BaseResponse {
  std::vector<ShopGearItem> gearShopItems;
  DateTime utcNextItemRefreshTime;
  void Fields(XmlFields& f);
};

class GetAvailableShopGearRequest final : public GameServerRequest<GetAvailableShopGearResponse> {
 public:
  GetAvailableShopGearRequest() : GameServerRequest("GetAvailableShopGear") {}
};
