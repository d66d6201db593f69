#pragma once
#include "net/transport/GameServerRequest.h"

// A trail or glow for the ball, and how often it can be used.
struct BallEffect {
  std::string code, subCode;
  std::int32_t count = 0;
  bool isEquipped = false;
  void Fields(XmlFields& f);
};

struct GetBallEffectsResponse : BaseResponse {
  std::vector<BallEffect> ballEffects;
  void Fields(XmlFields& f);
};

class GetBallEffectsRequest final : public GameServerRequest<GetBallEffectsResponse> {
 public:
  GetBallEffectsRequest() : GameServerRequest("GetBallEffects") {}
};
