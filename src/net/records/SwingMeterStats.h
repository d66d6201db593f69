#pragma once
#include "engine/data/XmlFields.h"

// How often each part of the swing meter was hit.
struct SwingMeterStats {
  std::int32_t accurateLeft = 0, center = 0, totalShots = 0, missLeft = 0, sweetRight = 0, sweetLeft = 0;
  std::int32_t accurateRight = 0, missRight = 0;
  void Fields(XmlFields& f);
};
