/*
 * Asks the game server for ball effects, adding no parameters of its own, and takes them back as a
 * list.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "shop/equipment/OwnedEquipmentData.h"

struct GetBallEffectsResponse : BaseResponse {
  std::vector<BallEffect> ballEffects;
  void Fields(XmlFields& f);
};

class GetBallEffectsRequest final : public GameServerRequest<GetBallEffectsResponse> {
 public:
  GetBallEffectsRequest() : GameServerRequest("GetBallEffects") {}
};
