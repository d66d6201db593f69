#pragma once
#include "net/transport/game/GameServerRequest.h"

// How far the tutorial of this client is.
class SetMobileFteStatusRequest final : public GameServerRequest<BaseResponse> {
 public:
  SetMobileFteStatusRequest(std::int32_t mobileFteStatus, bool fteObjectivesCompleted, bool fteCoinCompleted)
      : GameServerRequest("SetMobileFteStatus"),
        mobileFteStatus(mobileFteStatus),
        fteObjectivesCompleted(fteObjectivesCompleted),
        fteCoinCompleted(fteCoinCompleted) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const std::int32_t mobileFteStatus;
  const bool fteObjectivesCompleted, fteCoinCompleted;
};
