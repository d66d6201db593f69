#pragma once
#include <string>
#include <vector>

#include "course/View.h"

namespace localserver {

// The names and formats that the files of a hole share.
struct HoleFolder {
  std::string path;     // "courses/LARK/hole1/"
  std::string quality;  // prefix of the path for the large pictures, otherwise empty
  Format format;
  bool isChallenge;
};

// The files from which a client builds a hole. A round begins by loading the definitions of all its holes, so these
// list only views with a special purpose; the full list is loaded hole by hole.
std::string HoleDefinition(const Hole& hole, const std::vector<View>& views, const HoleFolder& folder);
std::string ViewList(const Hole& hole, const std::vector<View>& views, const HoleFolder& folder);
std::string HoleInclude(const Hole& hole, const HoleFolder& folder);  // the small maps

}  // namespace localserver
