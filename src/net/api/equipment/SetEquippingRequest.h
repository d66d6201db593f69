#pragma once
#include "net/transport/game/GameServerRequest.h"

// Tells the others that the player is choosing equipment.
class SetEquippingRequest final : public GameServerRequest<BaseResponse> {
 public:
  explicit SetEquippingRequest(bool isHost) : GameServerRequest("SetEquipping"), isHost(isHost) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const bool isHost;
};
