/*
 * Turns a tournament code into a tournament id, which a caller can then use in requests that take
 * the id.
 */
#pragma once
#include "engine/data/Guid.h"
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

struct GetHiddenTournamentResponse : BaseResponse {
  // Stays empty until the reply supplies an id, so check it before use.
  std::optional<Guid> tournamentId;
  void Fields(XmlFields& f);
};

// Finds an unlisted tournament by its code.
class GetHiddenTournamentRequest final : public GameServerRequest<GetHiddenTournamentResponse> {
 public:
  explicit GetHiddenTournamentRequest(std::string tournamentCode)
      : GameServerRequest("GetHiddenTournament"), tournamentCode(std::move(tournamentCode)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override {
    parameters.Add("TournamentCode", tournamentCode);
  }

  const std::string tournamentCode;
};
