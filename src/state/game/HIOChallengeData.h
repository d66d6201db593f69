#pragma once
#include "engine/data/XmlFields.h"

// The hole-in-one challenge of a game.
struct HIOChallengeData {
  struct HIOHole {
    std::string holeId, teeId;
    std::int32_t holeNumber = 0, odds = 0;
    float multiplierInHole = 0, multiplierOneFoot = 0, multiplierFiveFeet = 0;
    bool isEnabled = false;
    void Fields(XmlFields& f);
  };

  std::vector<HIOHole> hioHoles;
  void Fields(XmlFields& f);
};
