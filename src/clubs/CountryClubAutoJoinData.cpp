#include "clubs/CountryClubAutoJoinData.h"

#include "net/records/WireForms.h"

void CountryClubAutoJoinData::Fields(XmlFields& f) {
  f.Element("CsClubId", csClubId);
  f.Element("Name", name);
  f.Element("LogoImageUrl", logoImageUrl);
  f.Element("IsCustomLogoImage", TrueFor(isCustomLogoImage, {"true", "True"}));
  f.Element("HeaderImage", headerImageUrl);
  f.Element("OwnerCountry", location);
  f.Element("OwnerName", ownerName);
  f.Element("CurrentMemberCount", currentMemberCount);
  f.Element("MaxMemberCount", maxMemberCount);
  f.Element("RecruitmentMessage", message);
  f.Element("Message2", message2);
  f.Element("Message3", message3);
  f.Element("CreditsEarned", creditsEarned);
  f.Element("CountryClubTotalRoundsPlayed", totalRoundsPlayed);
  f.Element("MemberRoundsPlayed", memberRoundsPlayed);
  f.Element("CountryClubExperience", experience);
  f.Element("ExperienceLevel", experienceLevel);
  f.Element("CurrentLevelMinXP", currentLevelMinXP);
  f.Element("NextLevelMinXP", nextLevelMinXP);
  f.Element("CountryClubMaxLevel", maxLevel);
  f.Element("CountryClubOfficerLimit", officerMax);
  f.Element("CountryClubOfficerCount", officerCount);
  f.Element("CountryClubActiveTourneyCount", activeTourneyCount);
  f.Element("CountryClubActivePassesCount", passesCount);
  f.Element("IsChallengePending", isChallengePending);
  f.Element("CourseBuilderCount", courseBuilderCount);
}

CountryClubData CountryClubAutoJoinData::ConvertToCCData() const {
  CountryClubData club;
  club.csClubIdRequested = csClubId;
  club.countryClubName = name;
  club.countryClubExperience = experience;
  club.countryClubLevel = experienceLevel;
  return club;
}
