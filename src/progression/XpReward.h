#pragma once
#include "engine/data/XmlFields.h"

// The experience that a finished game brought.
struct XpReward {
  bool isProcessed = false;
  std::int32_t xpRewardAmt = 0;
  std::string key;  // sent back after a rewarded video
  void Fields(XmlFields& f);
};
