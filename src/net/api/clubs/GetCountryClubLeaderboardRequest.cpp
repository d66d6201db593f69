/*
 * Maps the weekly club leaderboard from XML. The response takes its base fields first, then one
 * entry for each "e" element, and each entry reads its values from attributes.
 */
#include "net/api/clubs/GetCountryClubLeaderboardRequest.h"

void ClubLeaderboardEntry::Fields(XmlFields& f) {
  f.Attribute("CsClubId", csClubId);
  f.Attribute("Rank", rank);
  // Level and ClubLevel, MemberCount and ClubMemberCount, Name and ClubName are separate
  // attributes. Each fills its own field and nothing is copied between them, so a reader has to
  // pick the right one.
  f.Attribute("Level", level);
  f.Attribute("XP", xp);
  f.Attribute("MemberCount", memberCount);
  f.Attribute("ClubLevel", clubLevel);
  f.Attribute("ClubLevelMax", clubLevelMax);
  f.Attribute("ClubNextLevel", clubNextLevel);
  f.Attribute("ClubMemberCount", clubMemberCount);
  f.Attribute("ClubMemberLimit", clubMemberLimit);
  f.Attribute("ClubOfficerCount", clubOfficerCount);
  f.Attribute("ClubOfficerLimit", clubOfficerLimit);
  f.Attribute("ClubCreditsRankedRounds", clubCreditsRankedRounds);
  f.Attribute("ClubTotalXP", clubTotalXP);
  f.Attribute("ClubCurrentLevelMinXp", clubCurrentLevelMinXp);
  f.Attribute("ClubNextLevelMinXp", clubNextLevelMinXp);
  f.Attribute("ClubCreditsEarned", clubCreditsEarned);
  f.Attribute("Name", name);
  f.Attribute("ClubName", clubName);
  f.Attribute("ImageUrl", imageUrl);
  f.Attribute("ClubImageUrl", clubImageUrl);
  f.Attribute("OwnerUsername", ownerUsername);
  f.Attribute("OwnerCountry", ownerCountry);
  f.Attribute("OwnerAvatarUrl", ownerAvatarUrl);
}

void GetCountryClubLeaderboardResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("CountryClubLeaderboardWeekly", "e", countryClubLeaderboardWeekly);
}
