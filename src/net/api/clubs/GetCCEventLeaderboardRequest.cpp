#include "net/api/clubs/GetCCEventLeaderboardRequest.h"

#include "net/transport/game/RequestParameters.h"

void EventLeaderboardClub::Fields(XmlFields& f) {
  ClubEventScore::Fields(f);
  f.Attribute("Winning", winning);
}

void GetCCEventLeaderboardResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("Clubs", "e", clubs);
}
