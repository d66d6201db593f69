#pragma once
#include "engine/object/ProcessWide.h"

// The one record of a downloaded definition file. Until it has arrived it is as its constructor made it.
//   XpConfig& XpConfig::Instance() { return Downloaded<XpConfig>(); }
template <class Config>
Config& Downloaded() {
  static ProcessWide<Config> record;
  return *record;
}
