#pragma once
#include "net/transport/game/GameServerRequest.h"

// Takes one of the offered wagers on a hole in one.
class AcceptHioChallengeRequest final : public GameServerRequest<BaseResponse> {
 public:
  std::string gameId;
  std::int32_t option = 0, holeNumber = 0;

  AcceptHioChallengeRequest() : GameServerRequest("AcceptHioChallenge") { isRepeatable = false; }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
