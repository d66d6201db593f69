/*
 * Reads a club from the list of clubs that look for players, and converts it to the two records
 * used elsewhere. Fields() fills this record from XML, then ConvertToClubLookingData() makes a
 * short summary of it and ConvertToCCData() a full club record. Both conversions copy field by
 * field and leave this record unchanged. A new field must be added to Fields() and to each
 * conversion that needs it, or it keeps its default there.
 */
#include "clubs/CountryClubAutoJoinData.h"

#include "net/api/clubs/GetCountryClubsLookingForPlayersRequest.h"
#include "net/records/WireForms.h"

void CountryClubAutoJoinData::Fields(XmlFields& f) {
  f.Element("CsClubId", csClubId);
  f.Element("Name", name);
  f.Element("LogoImageUrl", logoImageUrl);
  // Two spellings count as true, because the flag can come with a small or a capital letter.
  f.Element("IsCustomLogoImage", TrueFor(isCustomLogoImage, {"true", "True"}));
  f.Element("HeaderImage", headerImageUrl);
  // The club's location is its owner's country, which is why the summary below calls it
  // ownerLocation.
  f.Element("OwnerCountry", location);
  f.Element("OwnerName", ownerName);
  f.Element("CurrentMemberCount", currentMemberCount);
  f.Element("MaxMemberCount", maxMemberCount);
  // The first message is the recruitment message, and its element is named unlike those of the
  // other two.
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
  // Each contributor and each event is an element named "e" inside its list.
  f.List("CountryClubTopContributors", "e", contributers);
  f.List("CountryClubEvent", "e", clubEvents);
  f.Element("IsChallengePending", isChallengePending);
  f.Element("CourseBuilderCount", courseBuilderCount);
}

ClubLookingData CountryClubAutoJoinData::ConvertToClubLookingData() const {
  ClubLookingData club;
  // The summary has no way to say that the id is missing, so 0 stands for it, as elsewhere for no
  // club.
  club.csClubId = csClubId.value_or(0);
  club.name = name;
  club.logoImageUrl = logoImageUrl;
  // The summary holds this flag and the level below as text, so both are converted: level 7
  // becomes "7".
  club.isCustomLogoImage = ToText(isCustomLogoImage);
  club.ownerName = ownerName;
  club.ownerLocation = location;
  club.recruitmentMessage = message;
  club.memberCount = currentMemberCount;
  club.maxMemberCount = maxMemberCount;
  club.roundsPlayed = totalRoundsPlayed;
  club.clubLevel = ToText(experienceLevel);
  return club;
}

// Fields of CountryClubData that aren't set here keep their defaults, so the result holds only
// what the list of clubs supplied.
CountryClubData CountryClubAutoJoinData::ConvertToCCData() const {
  CountryClubData club;
  // Copied as it is, without the fallback to 0 that the summary uses, so a missing id stays
  // recognisable.
  club.csClubId = csClubId;
  club.name = name;
  club.logoImageUrl = logoImageUrl;
  club.isCustomLogoImage = isCustomLogoImage;
  club.headerImageUrl = headerImageUrl;
  club.location = location;
  club.ownerName = ownerName;
  club.currentMemberCount = currentMemberCount;
  club.maxMemberCount = maxMemberCount;
  club.message = message;
  club.message2 = message2;
  club.message3 = message3;
  club.creditsEarned = creditsEarned;
  club.totalRoundsPlayed = totalRoundsPlayed;
  club.memberRoundsPlayed = memberRoundsPlayed;
  club.experience = experience;
  club.experienceLevel = experienceLevel;
  club.currentLevelMinXP = currentLevelMinXP;
  club.nextLevelMinXP = nextLevelMinXP;
  club.maxLevel = maxLevel;
  club.officerMax = officerMax;
  club.officerCount = officerCount;
  club.activeTourneyCount = activeTourneyCount;
  club.passesCount = passesCount;
  // The lists are copied whole, so the new record doesn't depend on this one.
  club.contributers = contributers;
  club.clubEvents = clubEvents;
  club.isChallengePending = isChallengePending;
  club.courseBuilderCount = courseBuilderCount;
  return club;
}
