#pragma once
#include "events/TurfWarData.h"

// A club's season of events.
struct CCEventSeasonStats {
  Season::SeasonType type = Season::SeasonType::None;
  std::int32_t wins = 0, losses = 0;
  std::string highestPlayerScoreName;
  std::int32_t highestPlayerScoreValue = 0, highestClubScore = 0, highestFinish = 0, previousFinish = 0;
  void Fields(XmlFields& f);
};
