#pragma once
#include "engine/data/Enumeration.h"

// The holes that a stroke play scorecard shows.
ENUM(StrokePlayType, Front9, Back9, Full18, Random3, Random1, Hole3, Hole1, Hole9)
