#pragma once
#include "engine/data/Decimal.h"
#include "net/transport/game/GameServerRequest.h"

// Saves the player's progress in the tutorial.
class SetFteStatusRequest final : public GameServerRequest<BaseResponse> {
 public:
  Decimal fteStatus;
  bool fteObjectivesCompleted = false;

  SetFteStatusRequest() : GameServerRequest("SetFteStatus") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
