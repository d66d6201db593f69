#pragma once
#include "engine/data/XmlFields.h"

// Odds and prize multipliers of the hole-in-one challenge on one hole.
struct HIOHole {
  std::string holeId, teeId;
  std::int32_t holeNumber = 0, odds = 0;
  float multiplierInHole = 0, multiplierOneFoot = 0, multiplierFiveFeet = 0;
  bool isEnabled = false;
  void Fields(XmlFields& f);
};

// The hole-in-one challenge of a game.
struct HIOChallengeData {
  std::vector<HIOHole> hioHoles;
  void Fields(XmlFields& f);
};
