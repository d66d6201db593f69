#pragma once
#include <cstdint>

#include "data/Downloaded.h"
#include "engine/data/XmlFields.h"

// Controls when players see a low-memory warning: "LowMemoryConfig.xml". Without the file no warning is shown.
struct LowMemoryConfig {
  static constexpr const char* XmlName = "lowMemoryConfig";

  float checkTime = 0;            // longest time in seconds between two warnings of one burst
  bool showImmediate = false;     // also for a burst's first warning
  std::int32_t maxShowCount = 0;  // in one run
  void Fields(XmlFields& f) {
    XmlFields config = f.FirstChild("lowMemoryAsset");
    if (config) config = config.FirstChild("config");
    if (!config) return;
    config.Attribute("checkTime", checkTime);
    config.Attribute("showImmediate", showImmediate);
    config.Attribute("maxShowCount", maxShowCount);
  }
  static LowMemoryConfig& Instance() { return Downloaded<LowMemoryConfig>(); }
};
