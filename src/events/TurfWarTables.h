/*
 * Describes the rows of the turf war tables as plain values that start at zero, empty or None.
 * Fields names the attribute that each member is read from.
 */
#pragma once
#include "engine/data/Guid.h"
#include "events/TurfWarData.h"

// A player's row in the running contest.
struct TurfWarActiveLeaderBoard {
  std::int32_t rank = 0;
  std::string playerName, country, clubName, countryClubLogoImageUrl;
  std::int64_t coinsWon = 0;
  void Fields(XmlFields& f);
};

// A club's row in the history.
struct TurfWarLeaderBoard {
  std::int32_t position = 0;
  std::string countryClubName;
  std::int32_t level = 0, trophies = 0;
  void Fields(XmlFields& f);
};

struct TurfWarSeasonStats {
  std::string seasonGuid;
  Season::SeasonType type = Season::SeasonType::None;
  std::int32_t wins = 0, losses = 0, trophyCount = 0, highestTrophyCount = 0;
  // Scores are 64 bits wide, as the coins won are, while wins and trophies have 32.
  std::int64_t highestClubScore = 0, highestPlayerScoreValue = 0;
  std::string highestPlayerScoreName, highestPlayerScoreImageUrl, highestPlayerScoreMobileImageUrl;
  void Fields(XmlFields& f);
};
