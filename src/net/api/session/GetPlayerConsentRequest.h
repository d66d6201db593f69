#pragma once
#include "engine/data/DateTime.h"
#include "net/transport/game/GameServerRequest.h"

struct GetPlayerConsentResponse : BaseResponse {
  std::optional<bool> consentRequired, consentAccepted;
  std::optional<DateTime> utcConsentLastChecked;
  void Fields(XmlFields& f);
};

class GetPlayerConsentRequest final : public GameServerRequest<GetPlayerConsentResponse> {
 public:
  GetPlayerConsentRequest() : GameServerRequest("GetPlayerConsent") {}
};
