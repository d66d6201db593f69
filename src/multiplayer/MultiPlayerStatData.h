#pragma once
#include "engine/data/XmlFields.h"

// A player's results against all opponents, or against one of them.
struct MultiPlayerStatData {
  std::string userId;
  std::int32_t wins = 0, losses = 0, draws = 0;
  void Fields(XmlFields& f);
};
