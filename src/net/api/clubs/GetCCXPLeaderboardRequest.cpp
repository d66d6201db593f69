/*
 * Adds week, kind of board and page to the request and maps the XP leaderboard's reply.
 */
#include "net/api/clubs/GetCCXPLeaderboardRequest.h"

#include "net/transport/game/RequestParameters.h"

void GetCCXPLeaderboardRequest::AddRequestParameters(RequestParameters& parameters) const {
  // Goes out as a week offset, whereas GetCCGoalLeaderboardRequest sends its weekIndex as a week
  // index.
  parameters.Add("CountryClubLeaderboardWeekOffset", weekIndex);
  parameters.Add("CountryClubLeaderboardType", clubLeaderboard);
  parameters.Add("PageNumber", pageIndex);
}

void GetCCXPLeaderboardResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("UtcEndTime", utcEndTime);
  f.Element("MyCountryClubLeaderboardData", myCountryClubLeaderboardData);
  f.Element("CountryClubLeaderboardData", countryClubLeaderboardData);
}
