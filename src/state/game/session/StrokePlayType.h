#pragma once
#include "engine/data/Enumeration.h"

// Which holes a card of stroke play shows.
ENUM(StrokePlayType, Front9, Back9, Full18, Random3, Random1, Hole3, Hole1, Hole9)
