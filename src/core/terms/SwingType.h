/*
 * Names the six swings and the regions that rate a swing's accuracy.
 */
#pragma once
#include "engine/data/Enumeration.h"

ENUM(SwingType, Chip, Flop, Full, Pitch, Punch, Putt)
ENUM(AccuracyRegion, None, Center, SweetLeft, SweetRight, AccurateLeft, AccurateRight, MissLeft, MissRight, Cheat,
     CheatAim, CheatFlag)
