#pragma once
#include "net/transport/game/GameServerRequest.h"

struct GetRavorerAccountStatusResponse : BaseResponse {
  std::int32_t status = 0;
  std::int64_t utcStartTime = 0, utcEndTime = 0;
  void Fields(XmlFields& f);
};

// Whether an account is disabled, and until when. An account with status 4 can be reactivated.
class GetRavorerAccountStatusRequest final : public GameServerRequest<GetRavorerAccountStatusResponse> {
 public:
  GetRavorerAccountStatusRequest(std::string username, std::string password)
      : GameServerRequest("GetAccountDisabledStatus"), username(std::move(username)), password(std::move(password)) {
    isSecure = true;
  }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const std::string username, password;
};
