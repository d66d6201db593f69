/*
 * Asks for one week's board, and ties its header and its entries to their fields.
 */
#include "net/api/events/GetCoinsLeaderboardRequest.h"

#include "net/transport/game/RequestParameters.h"

void GetCoinsLeaderboardRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.AddIfSet("WeekOffset", weekToCheck);
  // The parameter is left out when the flag is off, rather than sent as false.
  if (velMoraLeaderboard) parameters.Add("VelmoraLeaderboard", true);
}

void CoinsLeaderboardEntry::Fields(XmlFields& f) {
  f.Attribute("Coins", coins);
  f.Attribute("Username", username);
  f.Attribute("Position", position);
  f.Attribute("UserId", userId);
  f.Attribute("Level", level);
  f.Attribute("Country", country);
}

// Division and group describe the whole board, while each "e" entry is one player.
void GetCoinsLeaderboardResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("Division", division);
  f.Attribute("Group", group);
  f.List("Leaderboard", "e", leaderboardEntries);
}
