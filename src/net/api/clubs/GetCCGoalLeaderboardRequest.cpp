/*
 * Adds the week and the kind of board to the request and maps the goal leaderboard's reply.
 */
#include "net/api/clubs/GetCCGoalLeaderboardRequest.h"

#include "net/transport/game/RequestParameters.h"

void GetCCGoalLeaderboardRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("CountryClubGoalWeekIndex", weekIndex);
  parameters.Add("CountryClubLeaderboardType", clubLeaderboard);
}

void GetCCGoalLeaderboardResponse::Fields(XmlFields& f) {
  // This also maps BaseResponse, so calling that here too would map it twice.
  GetCCXPLeaderboardResponse::Fields(f);
  f.Attribute("GoalName", goalName);
  f.List("GoalReplacements", "e", goalReplacements);
}
