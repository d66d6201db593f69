/*
 * Maps the club's goals as a nested element and the rank as an attribute.
 */
#include "net/api/clubs/GetCCGoalsRequest.h"

void GetCCGoalsResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Element("CountryClubGoals", countryClubGoals);
  f.Attribute("CCGoalLeaderboardRank", ccGoalLeaderboardRank);
}
