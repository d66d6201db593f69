#pragma once
#include <string>

#include "course/View.h"

// The files from which a client builds a hole. The folder is where the hole's other files are found.
std::string HoleDefinition(const Hole& hole, const std::string& folder, const Format& format);
std::string HoleInclude(const Hole& hole, const std::string& folder);  // sounds and the small map
std::string TerrainFile(const Hole& hole);
std::string GreenFile(const Hole& hole);  // a picture whose colours are heights

// What the small map shows, of the whole hole and of the green alone.
struct MapArea {
  Vec2 from, to;
  double feetPerPixel;
};
MapArea FairwayMap(const Hole& hole);
MapArea GreenMap(const Hole& hole);
