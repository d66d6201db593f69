/*
 * Ties the XML attributes of three kinds of table rows to their members: players in the running
 * contest, clubs in the history, and a season's totals. Only the season's kind is converted by a
 * reader here, from a letter.
 */
#include "events/TurfWarTables.h"

#include "events/TurfWarLetters.h"

void TurfWarActiveLeaderBoard::Fields(XmlFields& f) {
  f.Attribute("Rank", rank);
  f.Attribute("PlayerName", playerName);
  f.Attribute("Country", country);
  f.Attribute("ClubName", clubName);
  f.Attribute("CountryClubLogoImageUrl", countryClubLogoImageUrl);
  f.Attribute("CoinsWon", coinsWon);
}

void TurfWarLeaderBoard::Fields(XmlFields& f) {
  f.Attribute("Position", position);
  f.Attribute("CountryClubName", countryClubName);
  f.Attribute("Level", level);
  f.Attribute("Trophies", trophies);
}

void TurfWarSeasonStats::Fields(XmlFields& f) {
  f.Attribute("SeasonGuid", seasonGuid);
  // The reader writes through this, so the row must stay in place while f may still call it. An
  // unknown letter gives None.
  f.Attribute("Type", [this](const std::string& letter) { type = EnumConverter::StringToSeasonType(letter); });
  f.Attribute("Wins", wins);
  f.Attribute("Losses", losses);
  f.Attribute("TrophyCount", trophyCount);
  f.Attribute("HighestTrophyCount", highestTrophyCount);
  f.Attribute("HighestClubScore", highestClubScore);
  f.Attribute("HighestPlayerScoreValue", highestPlayerScoreValue);
  f.Attribute("HighestPlayerScoreName", highestPlayerScoreName);
  f.Attribute("HighestPlayerScoreImageUrl", highestPlayerScoreImageUrl);
  f.Attribute("HighestPlayerScoreMobileImageUrl", highestPlayerScoreMobileImageUrl);
}
