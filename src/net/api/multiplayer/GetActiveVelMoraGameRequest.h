/*
 * Asks for the active game without adding parameters of its own.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"

class GetActiveVelMoraGameRequest final : public GameServerRequest<BaseResponse> {
 public:
  GetActiveVelMoraGameRequest() : GameServerRequest("GetActiveVelMoraGame") {}
};
