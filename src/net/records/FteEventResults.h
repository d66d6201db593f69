#pragma once
#include "net/records/Reward.h"

// A new player's rewards in the first event.
struct FteEventResults {
  std::int32_t additionalXp = 0;
  std::vector<Reward> rewards;
  void Fields(XmlFields& f);
};
