#pragma once
#include <string>

#include "course/View.h"

class Scenery;

// What a small map shows: a part of the hole from above, turned so that play goes up.
struct SmallMap {
  static constexpr int kWidth = 192, kHeight = 252;  // pixels

  static SmallMap OfFairway(const Hole& hole);
  static SmallMap OfGreen(const Hole& hole);

  Vec2 TopLeft() const;
  Vec2 FromTopLeft(Vec2 point) const;  // feet to the right and down, as the map is turned

  std::string Paint(const Scenery& scenery) const;  // a PNG file with a rim and round corners

  Vec2 centre;
  double heading;  // of its upper side
  double feetPerPixel;
};
