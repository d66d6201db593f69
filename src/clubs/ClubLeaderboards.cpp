/*
 * Maps the XML of club leaderboards to records, from the whole board down through pages and rows
 * to rewards. Plain values are attributes, and the entries of each list are elements named "e".
 */
#include "clubs/ClubLeaderboards.h"

void CCLeaderboardData::Fields(XmlFields& f) {
  f.Attribute("Rank", rank);
  f.Attribute("Level", level);
  f.Attribute("CsId", csId);
  f.Attribute("Score", score);
  f.Attribute("Name", name);
  f.List("Rewards", "e", rewards);
}

void ClubEventScore::Fields(XmlFields& f) {
  f.Attribute("Position", position);
  f.Attribute("Level", level);
  f.Attribute("Score", score);
  f.Attribute("CountryClubLogoImageUrl", countryClubLogoImageUrl);
  f.Attribute("CountryClubName", countryClubName);
}

void CCLeaderboardPage::Fields(XmlFields& f) {
  f.Attribute("Index", index);
  f.List("Leaderboard", "e", leaderboard);
}

void CountryClubLeaderboard::Fields(XmlFields& f) {
  f.Attribute("PageCount", pageCount);
  f.List("Pages", "e", pages);
}

void CCOverviewEntry::Fields(XmlFields& f) {
  f.Attribute("Rank", rank);
  f.Attribute("Score", score);
  f.Attribute("Name", name);
}

void CCOverviewData::Fields(XmlFields& f) {
  // Optional in the record, so a player without a row of their own can be told from one with a
  // score of 0.
  f.Element("MyData", myData);
  f.List("Leaderboard", "e", leaderboard);
}
