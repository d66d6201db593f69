#pragma once
#include <string>

#include "core/NotBuilt.h"

// The steps of the tutorial, as the definitions number and name them.
namespace FTEProgression {
inline bool GetMandatoryCompleted(int /*step*/) {
  NotBuilt("the steps of the tutorial");
  return true;
}
inline std::string GetNameForMandatoryIndex(int /*step*/) { return {}; }
}  // namespace FTEProgression
