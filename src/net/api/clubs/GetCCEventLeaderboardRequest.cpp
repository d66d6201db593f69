#include "net/api/clubs/GetCCEventLeaderboardRequest.h"

void EventLeaderboardClub::Fields(XmlFields& f) {
  f.Attribute("Winning", winning);
  f.Attribute("Position", position);
  f.Attribute("Level", level);
  f.Attribute("Score", score);
  f.Attribute("CountryClubLogoImageUrl", countryClubLogoImageUrl);
  f.Attribute("CountryClubName", countryClubName);
}

void GetCCEventLeaderboardResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("Clubs", "e", clubs);
}
