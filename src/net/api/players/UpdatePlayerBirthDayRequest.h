/*
 * Sends a player's birthday as a single number under the operation UpdatePlayerBirthDate.
 */
#pragma once
#include "engine/data/DateTime.h"
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

class UpdatePlayerBirthDayRequest final : public GameServerRequest<BaseResponse> {
 public:
  DateTime birthday;

  UpdatePlayerBirthDayRequest() : GameServerRequest("UpdatePlayerBirthDate") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override {
    /* The unit is milliseconds, which the parameter name doesn't say: 2 January 1970 UTC is
       86400000, and earlier dates are negative. */
    parameters.Add("UnixTimeStamp", birthday.ToUnixMilliseconds());
  }
};
