#pragma once
#include "engine/data/XmlFields.h"

// The pieces of gear that a player holds, with their levels.
struct PlayerGearProgress {
  struct GearProgressData {
    std::string gearCode;
    std::int32_t gearLevel = 0, gearCardCount = 0;
    void Fields(XmlFields& f) {
      f.Attribute("GearCode", gearCode);
      f.Attribute("Level", gearLevel);
      f.Attribute("CardCount", gearCardCount);
    }
  };
  std::vector<GearProgressData> allGearProgressData;
  void Fields(XmlFields& f) { f.List("GearProgress", "e", allGearProgressData); }
};
