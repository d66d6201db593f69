#pragma once
#include "engine/object/ProcessWide.h"

// The single record of a downloaded definition file, with default values until the download ends.
//   XpConfig& XpConfig::Instance() { return Downloaded<XpConfig>(); }
template <class Config>
Config& Downloaded() {
  static ProcessWide<Config> record;
  return *record;
}
