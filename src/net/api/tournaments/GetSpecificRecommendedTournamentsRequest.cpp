/*
 * Sends the user and this client's platform with a recommendations query, and maps the three
 * tournament lists of the answer to fields.
 */
#include "net/api/tournaments/GetSpecificRecommendedTournamentsRequest.h"

#include "net/transport/FormFields.h"
#include "net/transport/RequestHelper.h"

void GetSpecificRecommendedTournamentsRequest::AddFields(FormFields& form) const {
  form.Add("csUserId", csUserId);
  form.Add("platformId", RequestHelper::ClientPlatform());
}

void SpecificRecommendedTournamentResult::Fields(XmlFields& f) {
  CallRouterResult::Fields(f);
  f.List("BracketTournaments", "BracketTournamentData", bracketTournamentData);
  f.List("ReadyGoTournaments", "ReadyGoTournamentData", readygoTournamentData);
  // The wire name and the field name differ here, so a search for one won't find the other.
  f.List("TimelyTournaments", "TournamentDataExpanded", limitedTimeTournamentData);
}
