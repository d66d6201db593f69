#pragma once
#include "net/transport/GameServerRequest.h"

// Offers a wager.
class ProposeRequest final : public GameServerRequest<BaseResponse> {
 public:
  ProposeRequest(std::string gameId, std::int32_t credits)
      : GameServerRequest("Propose"), gameId(std::move(gameId)), credits(credits) {
    isRepeatable = false;
  }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const std::string gameId;
  const std::int32_t credits;
};
