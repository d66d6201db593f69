#pragma once
#include "engine/data/XmlFields.h"

struct TotalScore {
  std::string userId, username, teamId;
  std::int32_t totalScore = 0, totalSkinsWon = 0;
  void Fields(XmlFields& f);
};

// A player's or team's score on the current hole.
struct HoleScore {
  struct Bonus {
    std::string key, value;
    void Fields(XmlFields& f);
  };
  struct CoinGameTieBreakData {
    std::string surface;  // where the ball finished; set on tie-break holes only
    std::int32_t surfacePenalty = 0, distanceToPin = 0, score = 0;
    std::vector<Bonus> bonuses;
    void Fields(XmlFields& f);
  };

  std::string userId, teamId;
  std::int32_t holeScore = 0, skinsWon = 0, skinsLost = 0, pointsAwarded = 0;
  CoinGameTieBreakData coinGameTieBreakData;

  void Fields(XmlFields& f);
};
