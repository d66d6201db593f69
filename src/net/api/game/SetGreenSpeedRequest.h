#pragma once
#include "net/transport/game/GameServerRequest.h"

struct SetGreenSpeedResponse : BaseResponse {
  float greenSpeed = 0;
  void Fields(XmlFields& f);
};

// Sets the green speed of a practice game.
class SetGreenSpeedRequest final : public GameServerRequest<SetGreenSpeedResponse> {
 public:
  float greenSpeed = 0;
  std::string gameId;

  SetGreenSpeedRequest() : GameServerRequest("SetGreenSpeed") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
