#pragma once
#include "engine/object/ProcessWide.h"

// The goals of the player and of their club.
struct GoalsConfig {
  bool shouldUpdateMilestones = false;  // the next screen that shows them asks the server again

  static GoalsConfig& Instance() { return *instance; }

 private:
  static ProcessWide<GoalsConfig> instance;
};
inline ProcessWide<GoalsConfig> GoalsConfig::instance;
