#pragma once
#include "net/transport/game/GameServerRequest.h"

class GameServerReactivateAccountRequest final : public GameServerRequest<BaseResponse> {
 public:
  GameServerReactivateAccountRequest(std::string username, std::string password)
      : GameServerRequest("ReactivateAccount"), username(std::move(username)), password(std::move(password)) {
    isSecure = true;
  }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const std::string username, password;
};
