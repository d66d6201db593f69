#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

struct SetEquippedBallEffectResponse : BaseResponse {
  std::int32_t ballEffectCount = 0;
  void Fields(XmlFields& f);
};

// Equips a ball effect, and returns how many are left. Nothing in the game uses it yet.
class SetEquippedBallEffectRequest final : public GameServerRequest<SetEquippedBallEffectResponse> {
 public:
  explicit SetEquippedBallEffectRequest(std::string ballEffectCode)
      : GameServerRequest("SetEquippedBallEffect"), ballEffectCode(std::move(ballEffectCode)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override {
    parameters.Add("BallEffectCode", ballEffectCode);
  }

  const std::string ballEffectCode;
};
