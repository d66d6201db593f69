/*
 * Chooses which kind of speed-up boost counts, and whether it's used on the green, in one request
 * with a basic reply.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"

// A new value here also needs its own flag in AddRequestParameters, or none of the flags would be
// true for it.
ENUM(SpeedUpBoostType, Regular, Plus, Ultra)

// Nothing in the game uses it yet.
class SetCountSpeedUpBoostRequest final : public GameServerRequest<BaseResponse> {
 public:
  SetCountSpeedUpBoostRequest(SpeedUpBoostType speedUpBoostType, bool useSpeedUpBoostOnGreen)
      : GameServerRequest("SetCountSpeedUpBoost"),
        speedUpBoostType(speedUpBoostType),
        useSpeedUpBoostOnGreen(useSpeedUpBoostOnGreen) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const SpeedUpBoostType speedUpBoostType;
  const bool useSpeedUpBoostOnGreen;
};
