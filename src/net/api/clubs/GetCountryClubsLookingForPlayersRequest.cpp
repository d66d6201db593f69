/*
 * Maps the clubs that look for players from XML, one ClubLookingData per "e" element, filled from
 * its attributes.
 */
#include "net/api/clubs/GetCountryClubsLookingForPlayersRequest.h"

void ClubLookingData::Fields(XmlFields& f) {
  f.Attribute("RoundsPlayed", roundsPlayed);
  f.Attribute("OwnerCsUserId", ownerCsUserId);
  f.Attribute("CsClubId", csClubId);
  f.Attribute("MaxMemberCount", maxMemberCount);
  f.Attribute("MemberCount", memberCount);
  // Read as a plain number, though the request sends its option as an enum.
  f.Attribute("LookingForMembers", lookingForMembers);
  f.Attribute("ClubLevel", clubLevel);
  f.Attribute("LogoImageUrl", logoImageUrl);
  f.Attribute("OwnerLocation", ownerLocation);
  f.Attribute("RecruitmentMessage", recruitmentMessage);
  f.Attribute("OwnerName", ownerName);
  f.Attribute("Name", name);
  // Read as text here, while PendingInvite reads the same name as a bool.
  f.Attribute("IsCustomLogoImage", isCustomLogoImage);
}

void GetCountryClubsLookingForPlayersResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("CountryClubs", "e", countryClubs);
}
