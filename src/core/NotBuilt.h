#pragma once
#include <set>
#include <string>

#include "engine/object/Log.h"
#include "engine/object/ProcessWide.h"

// Says, once, that a feature isn't there yet. What calls it ends as if the feature was not available.
inline void NotBuilt(std::string_view what) {
  static ProcessWide<std::set<std::string>> said;
  if (said->emplace(what).second) Log(LogLevel::Warning, "Not built yet: " + std::string(what));
}
