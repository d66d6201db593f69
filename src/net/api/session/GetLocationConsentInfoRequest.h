#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

struct GetLocationConsentInfoResponse : BaseResponse {
  std::optional<bool> locationRequiresConsent;
  void Fields(XmlFields& f);
};

// Whether the law at the client's location requires consent. Nothing in the game uses it yet.
class GetLocationConsentInfoRequest final : public GameServerRequest<GetLocationConsentInfoResponse> {
 public:
  explicit GetLocationConsentInfoRequest(std::string clientIp)
      : GameServerRequest("GetConsentInfoForLocation"), clientIp(std::move(clientIp)) {
    executionMode = ExecutionMode::Immediate;
  }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("ClientIp", clientIp); }

  const std::string clientIp;
};
