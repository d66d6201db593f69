#pragma once
#include "net/transport/GameServerRequest.h"

class AcceptRequest final : public GameServerRequest<BaseResponse> {
 public:
  AcceptRequest(std::string gameId, std::int32_t credits)
      : GameServerRequest("Accept"), gameId(std::move(gameId)), credits(credits) {
    isRepeatable = false;
  }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const std::string gameId;
  const std::int32_t credits;
};
