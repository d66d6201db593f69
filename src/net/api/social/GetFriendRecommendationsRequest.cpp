/*
 * Parses friend recommendations from the outside in: the response reads a list, each entry reads
 * its reason and a Player element, and the player reads its own attributes and awards.
 */
#include "net/api/social/GetFriendRecommendationsRequest.h"

void RecommendedPlayerData::Fields(XmlFields& f) {
  f.Attribute("AverageScore", averageScore);
  f.Attribute("Country", country);
  f.Attribute("CountryClubName", countryClubName);
  f.Attribute("CsUserID", csUserId);
  f.Attribute("Level", level);
  f.Attribute("Tier", tier);
  f.Attribute("UserID", userId);
  f.Attribute("Username", username);
  // The element name picks the class to create, and both classes are kept as PlayerAwardData
  // pointers. A new award type needs an entry here.
  f.Kinds("Awards", awards,
          {{"PlayerAwardData", Make<PlayerAwardData, PlayerAwardData>},
           {"TournamentAwardData", Make<PlayerAwardData, TournamentAwardData>}});
}

void RecommendationResult::Fields(XmlFields& f) {
  f.Attribute("RecommendationType", AsNumber{recommendationType});
  f.Attribute("MutualFriend", mutualFriend);
  f.Element("Player", player);
}

void GetFriendRecommendationsResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("Recommendations", "e", recommendedFriends);
}
