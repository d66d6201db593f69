#include "clubs/CountryClubData.h"

void CountryClubData::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("CountryClubName", countryClubName);
  f.Attribute("LogoImage", logoImage);
  f.Attribute("HeaderImage", headerImage);
  f.Attribute("OwnerCountry", ownerCountry);
  f.Attribute("OwnerUsername", ownerUsername);
  f.Attribute("Message", message);
  f.Attribute("Message2", message2);
  f.Attribute("Message3", message3);
  f.Attribute("RecruitmentMessage", recruitmentMessage);
  f.Attribute("MemberCount", memberCount);
  f.Attribute("CountryClubMemberLimit", countryClubMemberLimit);
  f.Attribute("CountryClubTotalRoundsPlayed", countryClubTotalRoundsPlayed);
  f.Attribute("MemberRoundsPlayed", memberRoundsPlayed);
  f.Attribute("CountryClubLevel", countryClubLevel);
  f.Attribute("CountryClubMaxLevel", countryClubMaxLevel);
  f.Attribute("CountryClubOfficerLimit", countryClubOfficerLimit);
  f.Attribute("CountryClubOfficerCount", countryClubOfficerCount);
  f.Attribute("CountryClubActiveTourneyCount", countryClubActiveTourneyCount);
  f.Attribute("CountryClubPassesCount", countryClubPassesCount);
  f.Attribute("BonusSuperPassCount", bonusSuperPassCount);
  f.Attribute("IsChallengePending", isChallengePending);
  f.Attribute("CourseBuilderCount", courseBuilderCount);
  f.Attribute("MemberEarnings", memberEarnings);
  f.Attribute("CountryClubExperience", countryClubExperience);
  f.Attribute("CurrentLevelMinXP", currentLevelMinXP);
  f.Attribute("NextLevelMinXP", nextLevelMinXP);
  f.Attribute("CsClubIdRequested", csClubIdRequested);
  f.Attribute("IsCustomLogoImage", isCustomLogoImage);
  f.Element("TurfWarState", turfWarState);
  f.List("TurfWarSeasonStats", "e", turfWarSeasonStats);
  f.List("CCEventSeasonStats", "e", ccEventSeasonStats);
}
