#pragma once
#include "engine/data/Enumeration.h"

// The outcome that the next shot can decide.
ENUM(NextShotPotential, None, Regular, PuttToWin, PuttToTie, ChipToTie)
