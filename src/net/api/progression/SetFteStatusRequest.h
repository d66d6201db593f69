#pragma once
#include "engine/data/Decimal.h"
#include "net/transport/game/GameServerRequest.h"

// How far the tutorial is.
class SetFteStatusRequest final : public GameServerRequest<BaseResponse> {
 public:
  Decimal fteStatus;
  bool fteObjectivesCompleted = false;

  SetFteStatusRequest() : GameServerRequest("SetFteStatus") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
