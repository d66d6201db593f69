#pragma once
#include <string>
#include <vector>

#include "course/View.h"

// What the files of a hole have to know of each other.
struct HoleFolder {
  std::string path;     // "courses/LARK/hole1/"
  std::string quality;  // what stands before the path when the pictures are the large ones
  Format format;
  bool isChallenge;
};

// The files from which a client builds a hole. The definition has only the views with a purpose of their own, since a
// round begins by loading those of all its holes; the whole list is loaded hole by hole.
std::string HoleDefinition(const Hole& hole, const std::vector<View>& views, const HoleFolder& folder);
std::string ViewList(const Hole& hole, const std::vector<View>& views, const HoleFolder& folder);
std::string HoleInclude(const Hole& hole, const HoleFolder& folder);  // the small maps
