/*
 * Maps the event battle reply, from the response down to the clubs, top-ten entries and award
 * totals. Each type maps its own fields, and a parent reaches its children through Element or
 * List. Two values need more than a plain mapping: the top-ten flags go through a text form, and a
 * battle's end is worked out from the seconds left.
 */
#include "net/api/clubs/GetCCEventBattleInfoRequest.h"

#include "net/records/WireForms.h"

void ClubAwardsInfo::Fields(XmlFields& f) {
  f.Attribute("NumOfHoles", numOfHoles);
  f.Attribute("TotalGir", totalGir);
  f.Attribute("TotalBirdieOrBetter", totalBirdieOrBetter);
  f.Attribute("TotalSandSave", totalSandSave);
  f.Attribute("TotalSandSaveMissed", totalSandSaveMissed);
  f.Attribute("TotalDistanceOfPuttsMade", totalDistanceOfPuttsMade);
  f.Attribute("LongestPutt", longestPutt);
  f.Attribute("LongestHoledShot", longestHoledShot);
  f.Attribute("LongestPuttPlayerName", longestPuttPlayerName);
  f.Attribute("LongestHoledShotPlayerName", longestHoledShotPlayerName);
}

void BattleClub::Fields(XmlFields& f) {
  f.Attribute("Winning", winning);
  f.Attribute("Losses", losses);
  f.Attribute("Wins", wins);
  f.Attribute("MembersPlayed", membersPlayed);
  f.Attribute("Members", members);
  f.Attribute("Score", score);
  f.Attribute("ExtraScore", extraScore);
  f.Attribute("DisplayScore", displayScore);
  f.Attribute("ClubLogo", clubLogo);
  f.Attribute("ClubName", clubName);
  // The totals sit in a nested element, while the club's other values are attributes of its own
  // element.
  f.Element("AwardsInfo", awardsInfo);
}

void BattleTopTenEntry::Fields(XmlFields& f) {
  f.Attribute("Multiplier", multiplier);
  f.Attribute("Position", position);
  f.Attribute("Score", score);
  f.Attribute("DisplayScore", displayScore);
  f.Attribute("AwardPoints", awardPoints);
  f.Attribute("UserName", userName);
  f.Attribute("CountryClubName", countryClubName);
  // A text flag: TrueFor ties the bool to the spelling "True". The next flag works the same way.
  f.Attribute("TieString", TrueFor(tie, {"True"}));
  f.Attribute("IsChallengeeString", TrueFor(isChallengee, {"True"}));
}

void BattleInfoData::Fields(XmlFields& f) {
  f.Element("OpponentClub", opponentClub);
  f.Element("MyClub", myClub);
  f.List("Top10", "e", top10);
  // Must come before the next step, which would otherwise use the old value, 0 in a new object.
  f.Attribute("timeToEnd", timeToEnd);
  // Turns the seconds left into a fixed moment, counted from when this line runs: with timeToEnd
  // 90 at 10:00:00, endDate is 10:01:30. Changing timeToEnd later does not move it.
  endDate = DateTime::Now() + TimeSpan::FromSeconds(timeToEnd);
}

void EventScore::Fields(XmlFields& f) {
  f.Attribute("HighScores", highScores);
  f.Attribute("Country", country);
  f.Attribute("PlayerName", playerName);
  f.Attribute("Score", score);
  f.Attribute("Rank", rank);
}

void ClashResult::Fields(XmlFields& f) {
  f.Attribute("ClubLogo", clubLogo);
  f.Attribute("Country", country);
  f.Attribute("ClubName", clubName);
  f.Attribute("PlayerName", playerName);
  f.Attribute("Score", score);
  f.Attribute("Rank", rank);
}

void GetCCEventBattleInfoResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("IsChallengePending", isChallengePending);
  // A list, so it can hold no battle; check that it is not empty before taking the first entry.
  f.List("BattleInfo", "e", battleInfo);
  f.List("EventResults", "e", eventResults);
  f.List("ClashResults", "e", clashResults);
}
