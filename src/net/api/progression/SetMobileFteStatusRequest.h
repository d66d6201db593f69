#pragma once
#include "net/transport/game/GameServerRequest.h"

// Saves the player's progress in this client's tutorial.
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
