/*
 * Reads the tournament replies from XML, in each case the fields of the common router result first
 * and then the reply's own record or list.
 */
#include "tournaments/TournamentResults.h"

void TournamentResult::Fields(XmlFields& f) {
  CallRouterResult::Fields(f);
  f.Element("TournamentData", tournamentData);
}

void TournamentExpandedResult::Fields(XmlFields& f) {
  CallRouterResult::Fields(f);
  f.List("TournamentDataExpandedArray", "TournamentDataExpanded", tournamentData);
}

void CountryClubTournamentResult::Fields(XmlFields& f) {
  CallRouterResult::Fields(f);
  f.List("CountryClubTournamentDataArray", "CountryClubTournamentData", countryClubTournamentData);
}

void ReadyGoTournamentResult::Fields(XmlFields& f) {
  CallRouterResult::Fields(f);
  f.List("ReadyGoTournamentDataArray", "ReadyGoTournamentData", readyGoTournamentData);
}

void BracketTournamentResult::Fields(XmlFields& f) {
  CallRouterResult::Fields(f);
  // This list's name lacks the "Array" ending of the others, so the names can't be derived from
  // one pattern.
  f.List("BracketTournamentDatas", "BracketTournamentData", bracketTournamentData);
}
