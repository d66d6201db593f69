/*
 * Asks the game server whether a code fits a tournament. The request is marked secure because it
 * carries the code.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"

struct ValidateTournamentCodeResponse : BaseResponse {
  /* False until an answer says otherwise. */
  bool isValidCard = false;
  void Fields(XmlFields& f);
};

class ValidateTournamentCodeRequest final : public GameServerRequest<ValidateTournamentCodeResponse> {
 public:
  std::string tournamentID, tournamentCode;

  ValidateTournamentCodeRequest() : GameServerRequest("ValidateTournamentCode") { isSecure = true; }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
