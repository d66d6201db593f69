#pragma once
#include "course/Land.h"
#include "course/paint/Color.h"

// A point of the ground as a pixel covers it. What is finer than the pixel fades to its average.
struct TurfPoint {
  Vec2 position;
  const Spot& spot;
  const Spot& nearer;    // what the pixel below shows
  double width, length;  // of the pixel, in feet across and along the line of sight
};

struct Turf {
  Color color;        // before any light falls on it
  double blades = 0;  // their height in feet
  double water = 0;   // the share of the pixel
};

Turf TurfAt(const Plan& plan, const TurfPoint& point);
