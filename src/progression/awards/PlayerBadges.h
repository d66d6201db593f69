#pragma once
#include "engine/data/XmlFields.h"

// A badge that a player won.
struct DetailedBadgeData {
  std::string badgeId, value, name;
  std::int64_t utcCreated = 0;  // Unix milliseconds
  std::int32_t slot1Rank = 0, slot2Rank = 0, rank = 0;
  void Fields(XmlFields& f);
};

// An achievement of a player, with the levels reached.
struct DetailedAchievementData {
  struct Level {
    std::int32_t level = 0, amount = 0;
    void Fields(XmlFields& f);
  };

  std::string id, name, description, icon;
  std::int64_t highestAmount = 0, utcClaimed = 0;
  std::int32_t highestLevel = 0;
  std::vector<Level> levels;
  void Fields(XmlFields& f);
};
