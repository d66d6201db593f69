/*
 * Sends the filter and grouping of a tournament list query and reads the answer into six lists.
 * Two of these, split by tournament type, can be joined into one.
 */
#include "net/api/tournaments/GetTournamentListRequest.h"

#include "net/transport/game/RequestParameters.h"

void GetTournamentListRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("FilterType", filterType);
  parameters.Add("FilterValue", filterValue);
  // The wire name is Group, not GroupBy, and the value goes out as a plain number.
  parameters.Add("Group", groupBy);
}

void TournamentListItem::Fields(XmlFields& f) {
  f.Attribute("Id", id);
  f.Attribute("Name", name);
  f.Attribute("TournamentType", AsNumber{tournamentType});
  f.Attribute("HasEntered", hasEntered);
  f.Attribute("HasPlayed", hasPlayed);
  f.Attribute("HasForfeited", hasForfeited);
  f.Attribute("SlotsLeft", slotsLeft);
}

void TournamentLists::Fields(XmlFields& f) {
  f.List("StrokePlay", "e", strokePlay);
  f.List("SkillChallenge", "e", skillChallenge);
  f.List("Free", "e", free);
  f.List("Premium", "e", premium);
  f.List("Leaderboard", "e", leaderboard);
  f.List("Sweepstakes", "e", sweepstakes);
}
// Copies stroke play entries first and then skill challenge entries, keeping the order within
// each. With 2 and 3 entries the result has 5. The other four lists are left out.
std::vector<TournamentListItem> TournamentLists::AllByTournamentType() const {
  std::vector<TournamentListItem> all = strokePlay;
  all.insert(all.end(), skillChallenge.begin(), skillChallenge.end());
  return all;
}

void GetTournamentListResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Element("Tournaments", tournaments);
}
