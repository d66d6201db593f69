/*
 * Maps the event leaderboard; a club adds its winning value to the shared ClubEventScore mapping.
 */
#include "net/api/clubs/GetCCEventLeaderboardRequest.h"

void EventLeaderboardClub::Fields(XmlFields& f) {
  ClubEventScore::Fields(f);
  f.Attribute("Winning", winning);
}

void GetCCEventLeaderboardResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("Clubs", "e", clubs);
}
