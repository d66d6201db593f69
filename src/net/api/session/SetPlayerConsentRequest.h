/*
 * Reports whether consent is required and what the player answered.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"

class SetPlayerConsentRequest final : public GameServerRequest<BaseResponse> {
 public:
  /* `consentAccepted` has three states: true, false, or nullopt when there is no answer to report. */
  SetPlayerConsentRequest(bool consentRequired, std::optional<bool> consentAccepted)
      : GameServerRequest("SetPlayerConsent"),
        consentRequired(consentRequired),
        consentAccepted(std::move(consentAccepted)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const bool consentRequired;
  const std::optional<bool> consentAccepted;
};
