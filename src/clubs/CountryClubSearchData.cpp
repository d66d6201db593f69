/*
 * Maps one club of a search to XML and picks the text key for joining it.
 */
#include "clubs/CountryClubSearchData.h"

const char* CountryClubSearchData::JoinKey() const {
  // Each value other than AutoJoinEnabled, the default None included, gives the request key.
  return lookingForMembers == CountryClubLookingForMembers::AutoJoinEnabled ? "CCFinder.Join" : "CCFinder.RequestJoin";
}

void CountryClubSearchData::Fields(XmlFields& f) {
  f.Element("CsClubId", csClubId);
  f.Element("Name", name);
  f.Element("UtcCreated", utcCreated);
  f.Element("LogoImageURL", logoImageUrl);
  f.Element("IsCustomLogoImage", isCustomLogoImage);
  f.Element("HeaderImageURL", headerImageUrl);
  f.Element("Location", location);
  f.Element("OwnerName", ownerName);
  f.Element("OwnerCsUserId", ownerCsUserId);
  f.Element("CurrentMemberCount", currentMemberCount);
  f.Element("MaxMemberCount", maxMemberCount);
  f.Element("IsLookingForMembers", AsNumber{lookingForMembers});
  // The XML name differs from the member here, and again for ExperienceLevel, which is kept in
  // level.
  f.Element("RecruitmentMessage", message);
  f.Element("CreditsEarned", creditsEarned);
  f.Element("TotalRoundsPlayed", totalRoundsPlayed);
  f.Element("ClubLevel", clubLevel);
  f.Element("ExperienceLevel", level);
  // Unlike its neighbours, this one is an XML attribute and not a child element.
  f.Attribute("TransferOwnershipToCsUserId", transferOwnershipToCsUserId);
  f.Element("TransferOwnershipToCsUserName", transferOwnershipToCsUserName);
}
