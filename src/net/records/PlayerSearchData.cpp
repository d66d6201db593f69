/*
 * Maps players found by a search, with their awards. The base data comes from elements, and
 * PlayerSearchData adds the status from an attribute.
 */
#include "net/records/PlayerSearchData.h"

#include "net/records/PlayerAwards.h"

void PlayerBaseData::Fields(XmlFields& f) {
  f.Element("UserID", userId);
  f.Element("Username", username);
  f.Element("CsUserID", csUserId);
  f.Element("Country", country);
  f.Element("Tier", tier);
  f.Element("Level", level);
  f.Element("AverageScore", averageScore);
  f.Element("Reputation", reputation);
  f.Element("CountryClubId", countryClubId);
  f.Element("CountryClubName", countryClubName);
  // The element's name picks the type to create, so "TournamentAwardData" gives the derived award,
  // handled as a PlayerAwardData. A new kind of award needs its own entry here.
  f.Kinds("Awards", awards,
          {{"PlayerAwardData", Make<PlayerAwardData, PlayerAwardData>},
           {"TournamentAwardData", Make<PlayerAwardData, TournamentAwardData>}});
}

void PlayerSearchData::Fields(XmlFields& f) {
  PlayerBaseData::Fields(f);
  f.Attribute("Status", status);
}

void PlayerSearchResult::Fields(XmlFields& f) {
  CallRouterResult::Fields(f);
  f.List("PlayerSearchDataArray", "PlayerSearchData", players);
}
