/*
 * Maps the results of a club battle. The response maps its base first, then two lists whose
 * entries map themselves.
 */
#include "net/api/clubs/GetCCBattleResultsRequest.h"

void BattleMember::Fields(XmlFields& f) {
  f.Attribute("CountryClubLogoImageUrl", countryClubLogoImageUrl);
  f.Attribute("Country", country);
  f.Attribute("ClubName", clubName);
  f.Attribute("PlayerName", playerName);
  f.Attribute("Rank", rank);
  f.Attribute("Score", score);
}

void BattleAward::Fields(XmlFields& f) {
  f.Attribute("Award", award);
  f.Attribute("CountryClub", countryClub);
  f.Attribute("Player", player);
  f.Attribute("Points", points);
  f.Attribute("Tie", tie);
}

void GetCCBattleResultsResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  // Both lists call their entries "e", so only the outer names, Members and Awards, tell them
  // apart.
  f.List("Members", "e", members);
  f.List("Awards", "e", awards);
}
