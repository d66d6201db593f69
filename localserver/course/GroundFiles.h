#pragma once
#include <string>

#include "course/View.h"

namespace localserver {

// A square of whole feet around the green.
struct GreenBox {
  explicit GreenBox(const Hole& hole);
  int size, x, y;
};

// The client's copy of the ground, a height for each square foot.
std::string TerrainFile(const Hole& hole);
std::string GreenFile(const Hole& hole);  // a picture whose colours encode finer heights

// A picture that is white where a view from above shows the green, and clear elsewhere.
std::string GreenOverlay(const Hole& hole, const View& view, const Format& format);

}  // namespace localserver
