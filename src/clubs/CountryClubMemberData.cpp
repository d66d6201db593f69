/*
 * Maps a club member to XML and gives the date of the last round as text.
 */
#include "clubs/CountryClubMemberData.h"

#include "core/strings/ZuzuStrings.h"
#include "core/text/DateTimeHelper.h"
#include "net/records/WireForms.h"

std::string CountryClubMemberData::LastPlayedText() const {
  // An empty date and years up to 2000 give the `NA` text. A time of 0, for example, falls in 1970
  // and so isn't shown as a date. The conversion to local time is only for display.
  return lastPlayed && lastPlayed->Year() > 2000 ? DateTimeHelper::ShortDate(lastPlayed->ToLocal()) : ZuzuStrings::NA();
}

void CountryClubMemberData::Fields(XmlFields& f) {
  f.Attribute("CsUserId", csUserId);
  f.Attribute("RankedRounds", rankedRounds);
  f.Attribute("Level", level);
  f.Attribute("CountryClubTitle", countryClubTitle);
  f.Attribute("Country", country);
  f.Attribute("Username", username);
  f.Attribute("AvatarImageUrl", avatarImageUrl);
  f.Attribute("AvgScore", avgScore);
  f.Attribute("BestRoundScore18Hole", bestRoundScore18Hole);
  f.Attribute("XPContribution", xpContribution);
  f.Attribute("CareerEarnings", careerEarnings);
  f.Attribute("Tier", tier);
  // Both times count milliseconds from the start of 1970.
  f.Attribute("LastPlayedUnixEpochTime", UnixMilliseconds{lastPlayed});
  f.Attribute("JoinedUnixEpochTime", UnixMilliseconds{joined});
}
