#pragma once
#include <cstdint>

#include "data/Downloaded.h"
#include "engine/data/XmlFields.h"

// When players are told that memory runs out: "LowMemoryConfig.xml". Without the file they never are.
struct LowMemoryConfig {
  static constexpr const char* XmlName = "lowMemoryConfig";

  float checkTime = 0;            // seconds between two warnings of one burst, at most
  bool showImmediate = false;     // at every warning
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
