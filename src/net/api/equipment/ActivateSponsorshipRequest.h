/*
 * Asks the game server to activate a sponsorship by its code and receives the resulting state.
 */
#pragma once
#include "engine/data/DateTime.h"
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

struct ActivateSponsorshipResponse : BaseResponse {
  std::string code;
  /* Optional, so a missing date can be told from a real one. */
  std::optional<DateTime> utcNextSponsorshipUnlock, utcActiveSponsorshipEnd;
  std::int32_t credits = 0;
  void Fields(XmlFields& f);
};

class ActivateSponsorshipRequest final : public GameServerRequest<ActivateSponsorshipResponse> {
 public:
  /* Set it before sending, as the constructor takes no code. */
  std::string sponsorCode;

  ActivateSponsorshipRequest() : GameServerRequest("ActivateSponsorship") { isRepeatable = false; }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override {
    parameters.Add("ActiveSponsorCode", sponsorCode);
  }
};
