#pragma once
#include <string>

#include "state/game/session/StrokePlayType.h"

// The names of the groups of holes that a round of stroke play can have.
namespace StrokePlayEntry {
std::string ServerString(StrokePlayType type);  // as used in set-up requests
std::string DisplayString(StrokePlayType type);
}  // namespace StrokePlayEntry
