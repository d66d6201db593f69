#pragma once
#include <string>

#include "engine/object/Log.h"

// Says that a feature isn't there yet. What calls it ends as if the feature was not available.
inline void NotBuilt(std::string_view what) { Log(LogLevel::Warning, "Not built yet: " + std::string(what)); }
