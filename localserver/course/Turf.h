#pragma once
#include "course/Hole.h"

// A point of the ground as a camera sees it.
struct TurfPoint {
  Vec2 position;
  double pixel = 0;      // feet that one pixel covers here: what is finer fades to its average
  double direction = 0;  // radians, from the camera
  double distance = 1;   // feet over the ground, from the camera
  double eyeHeight = 6;
};

// The colour of grass of every length, and of sand, before any light falls on it.
Vec3 TurfColor(const Hole& hole, const TurfPoint& point);
