/*
 * Changes a player's country and, where there is one, state. The caller fills in both codes before
 * sending.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"

class UpdatePlayerLocationRequest final : public GameServerRequest<BaseResponse> {
 public:
  std::string countryCode, stateCode;

  UpdatePlayerLocationRequest() : GameServerRequest("UpdatePlayerLocation") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
