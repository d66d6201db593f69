#pragma once
#include "net/transport/GameServerRequest.h"

class DeclineRequest final : public GameServerRequest<BaseResponse> {
 public:
  DeclineRequest(std::string gameId, std::int32_t credits)
      : GameServerRequest("Decline"), gameId(std::move(gameId)), credits(credits) {
    isRepeatable = false;
  }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const std::string gameId;
  const std::int32_t credits;
};
