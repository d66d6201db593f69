#pragma once
#include "engine/data/Enumeration.h"

// What the next shot can decide.
ENUM(NextShotPotential, None, Regular, PuttToWin, PuttToTie, ChipToTie)
