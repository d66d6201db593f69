/*
 * Maps the overview reply: four summaries of the same type, told apart by element name, and a goal
 * completion flag.
 */
#include "net/api/clubs/GetCCLeaderboardOverviewRequest.h"

void GetCCLeaderboardOverviewResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("IsGoalComplete", isGoalComplete);
  f.Element("AllClubsGoalOverview", allClubsGoalOverview);
  f.Element("MyClubGoalOverview", myClubGoalOverview);
  f.Element("AllClubsXPOverview", allClubsXPOverview);
  f.Element("MyClubXPOverview", myClubXPOverview);
}
