/*
 * Maps a week's leaderboard results: its start, two ranks and the goal rewards.
 */
#include "net/api/clubs/GetCCLeaderboardResultsRequest.h"

void GetCCLeaderboardResultsResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  // OnResponse keeps the response as the pending summary only if this is true.
  f.Attribute("IsLeaderboardRewardNew", isLeaderboardRewardNew);
  f.Attribute("CCLeaderboardWeekStart", leaderboardWeekStart);
  f.Attribute("CCGoalLeaderboardRank", goalLeaderboardRank);
  f.Attribute("CCXPLeaderboardRank", xpLeaderboardRank);
  f.List("CCGoalLeaderboardRewards", "e", goalLeaderboardRewards);
}
