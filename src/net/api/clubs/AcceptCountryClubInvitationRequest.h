/*
 * Answers a club invitation; one request serves both for accepting and for declining.
 */
#pragma once
#include "engine/data/Guid.h"
#include "net/transport/game/GameServerRequest.h"

class AcceptCountryClubInvitationRequest final : public GameServerRequest<BaseResponse> {
 public:
  /* Unlike the store requests, this one is addressed by a call name instead of a URL path. */
  AcceptCountryClubInvitationRequest(Guid invitationCode, bool isAccepted)
      : GameServerRequest("AcceptCountryClubInvitation"), invitationCode(invitationCode), isAccepted(isAccepted) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const Guid invitationCode;
  const bool isAccepted;
};
