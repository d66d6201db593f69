#pragma once
#include "net/transport/GameServerRequest.h"

class GetActiveVelMoraGameRequest final : public GameServerRequest<BaseResponse> {
 public:
  GetActiveVelMoraGameRequest() : GameServerRequest("GetActiveVelMoraGame") {}
};
