/*
 * Sends a tournament code for checking and turns the textual verdict into a bool.
 */
#include "net/api/tournaments/ValidateTournamentCodeRequest.h"

#include "net/records/WireForms.h"
#include "net/transport/game/RequestParameters.h"

void ValidateTournamentCodeRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("TournamentID", tournamentID);
  parameters.Add("TournamentCode", tournamentCode);
}

void ValidateTournamentCodeResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  // Lists the spellings that count as true, so "1" is accepted as well as "True".
  f.Attribute("TournamentCodeIsValid", TrueFor(isValidCard, {"True", "true", "1"}));
}
