#pragma once
#include "course/Land.h"
#include "course/paint/Color.h"

namespace localserver {

// The ground that one pixel covers. Details finer than the pixel fade to their average.
struct TurfPoint {
  Vec2 position;
  const Spot& spot;
  const Spot& nearer;    // of the pixel below
  double width, length;  // of the pixel, in feet across and along the line of sight
};

struct Turf {
  Color color;        // without lighting
  double blades = 0;  // height of the grass in feet
  double water = 0;   // share of the pixel
};

Turf TurfAt(const Plan& plan, const TurfPoint& point);

}  // namespace localserver
