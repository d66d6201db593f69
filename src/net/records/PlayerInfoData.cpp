/*
 * Maps profile cards, and the router result that carries them. Each value of a card is its own
 * element. PlayerInfoResult::Fields reads the common result first, then a single card and a list
 * of cards.
 */
#include "net/records/PlayerInfoData.h"

void PlayerInfoData::Fields(XmlFields& f) {
  f.Element("PlayerId", playerId);
  f.Element("UserID", userId);
  f.Element("Username", username);
  f.Element("CsUserID", csUserId);
  f.Element("AvatarFilename", avatarFilename);
  f.Element("HasCustomAvatar", hasCustomAvatar);
  f.Element("Status", status);
  f.Element("VerificationStatus", verificationStatus);
  f.Element("Location", location);
  f.Element("Tier", tier);
  f.Element("Level", level);
  f.Element("Experience", experience);
  f.Element("Reputation", reputation);
  f.Element("AverageScore", averageScore);
  f.Element("BestRoundScore18Hole", bestRoundScore18Hole);
  f.Element("RankedRounds", rankedRounds);
  f.Element("CareerEarnings", careerEarnings);
  f.Element("NumberOfFriends", numberOfFriends);
  // An optional member, as are LastPlayed, CsClubId and UtcClubJoined.
  f.Element("ConsecutiveDaysPlayed", consecutiveDaysPlayed);
  f.Element("MemberSince", memberSince);
  f.Element("LastPlayed", lastPlayed);
  f.Element("CountryClubName", countryClubName);
  f.Element("CsClubId", csClubId);
  f.Element("UtcClubJoined", utcClubJoined);
  f.Element("IsVipClubMember", isVipClubMember);
}

void PlayerInfoResult::Fields(XmlFields& f) {
  CallRouterResult::Fields(f);
  // The same element name serves twice: directly under the result it is the single card, and
  // inside PlayerInfoDataArray it is one item of the list.
  f.Element("PlayerInfoData", playerInfoData);
  f.List("PlayerInfoDataArray", "PlayerInfoData", playerInfoDataArray);
}
