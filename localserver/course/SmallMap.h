#pragma once
#include <string>

#include "course/View.h"

namespace localserver {

class Scenery;

// The area that a small map shows: a part of the hole from above, turned so that play goes up.
struct SmallMap {
  static constexpr int kWidth = 192, kHeight = 252;  // pixels

  static SmallMap OfFairway(const Hole& hole);
  static SmallMap OfGreen(const Hole& hole);

  Vec2 TopLeft() const;
  Vec2 FromTopLeft(Vec2 point) const;  // in feet, right and down on the turned map

  std::string Paint(const Scenery& scenery) const;  // a PNG file with a rim and round corners

  Vec2 centre;
  double heading;  // where its upper side points
  double feetPerPixel;
};

}  // namespace localserver
