/*
 * Works out event and level status from a club's record and maps that record to XML. The event
 * checks compare end dates with the device's clock at each call, so their answers change without
 * new data.
 */
#include "clubs/CountryClubData.h"

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "net/records/WireForms.h"

// Looks at every event. If the first has ended and the second hasn't, this is true while
// `IsCurrentEventOn` is false.
bool CountryClubData::HasActiveClubEvent() const {
  return std::ranges::any_of(clubEvents, [](const CountryClubEvent& event) { return event.endDate > DateTime::Now(); });
}
bool CountryClubData::IsCurrentEventOn() const {
  // The check for an empty list must come first, as `front()` on an empty vector is undefined.
  return !clubEvents.empty() && clubEvents.front().endDate > DateTime::Now();
}

float CountryClubData::LevelProgress() const {
  // Also keeps the division below from dividing by zero.
  if (nextLevelMinXP <= currentLevelMinXP) return 1;
  // With 1500 XP in a level from 1000 to 3000 this is 500 / 2000 = 0.25. The subtraction is done
  // in integers, before float can round large totals.
  return std::clamp(float(experience - currentLevelMinXP) / float(nextLevelMinXP - currentLevelMinXP), 0.0F, 1.0F);
}
std::string CountryClubData::LevelProgressText() const {
  // 12.5 becomes 12, and 99.6 becomes 100 although the level isn't complete yet.
  const int percent = int(std::nearbyint(LevelProgress() * 100));  // rounds halves to even
  return Format(StringTable::GetExpandedString("CC_InfoPanel.ClubLevelProgress"), {ToText(percent)});
}

void CountryClubData::Fields(XmlFields& f) {
  // This method hides the one of the base, whose fields would be skipped without this call.
  BaseResponse::Fields(f);
  f.Attribute("CsClubIdRequested", csClubId);
  f.Attribute("CountryClubName", name);
  f.Attribute("LogoImage", logoImageUrl);
  f.Attribute("HeaderImage", headerImageUrl);
  f.Attribute("IsCustomLogoImage", TrueFor(isCustomLogoImage, {"true", "True"}));
  f.Attribute("OwnerCountry", location);
  f.Attribute("OwnerUsername", ownerName);
  f.Attribute("Message", message);
  f.Attribute("Message2", message2);
  f.Attribute("Message3", message3);
  f.Attribute("RecruitmentMessage", recruitmentMessage);
  f.Attribute("MemberCount", currentMemberCount);
  f.Attribute("CountryClubMemberLimit", maxMemberCount);
  f.Attribute("CountryClubOfficerCount", officerCount);
  f.Attribute("CountryClubOfficerLimit", officerMax);
  f.Attribute("MemberEarnings", creditsEarned);
  f.Attribute("CountryClubTotalRoundsPlayed", totalRoundsPlayed);
  f.Attribute("MemberRoundsPlayed", memberRoundsPlayed);
  f.Attribute("CountryClubLevel", experienceLevel);
  f.Attribute("CountryClubMaxLevel", maxLevel);
  f.Attribute("CountryClubExperience", experience);
  f.Attribute("CurrentLevelMinXP", currentLevelMinXP);
  f.Attribute("NextLevelMinXP", nextLevelMinXP);
  f.Attribute("CountryClubActiveTourneyCount", activeTourneyCount);
  f.Attribute("CourseBuilderCount", courseBuilderCount);
  f.Attribute("CountryClubPassesCount", passesCount);
  f.Attribute("BonusSuperPassCount", bonusSuperPassCount);
  f.List("CountryClubTopContributors", "e", contributers);
  f.List("CountryClubEvent", "e", clubEvents);
  f.Attribute("IsChallengePending", isChallengePending);
  f.Element("TurfWarState", turfWarState);
  f.List("TurfWarSeasonStats", "e", turfWarSeasonStats);
  f.List("CCEventSeasonStats", "e", ccEventSeasonStats);
}
