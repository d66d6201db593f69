#pragma once
#include "events/TurfWarData.h"

// A club's results in a season of events.
struct CCEventSeasonStats {
  Season::SeasonType type = Season::SeasonType::None;
  std::int32_t wins = 0, losses = 0;
  std::string playerName;                                          // player with the best score
  std::int32_t highestPlayerScoreValue = 0, highestClubScore = 0;  // -1: none yet
  std::int32_t position = 0, lastFinishPosition = 0;               // best and latest place; below 1: none
  void Fields(XmlFields& f);
};
