/*
 * Sets the player's ball effect through the SetEquippedBallEffect operation, and expects just the
 * basic reply.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"

class SetBallEffectsRequest final : public GameServerRequest<BaseResponse> {
 public:
  std::string fxCode, ballEffectSubCode;

  SetBallEffectsRequest() : GameServerRequest("SetEquippedBallEffect") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
