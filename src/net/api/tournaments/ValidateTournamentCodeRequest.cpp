#include "net/api/tournaments/ValidateTournamentCodeRequest.h"

#include "net/records/WireForms.h"

void ValidateTournamentCodeRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("TournamentID", tournamentID);
  parameters.Add("TournamentCode", tournamentCode);
}

void ValidateTournamentCodeResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("TournamentCodeIsValid", ServerFlag{isValidCard});
}
