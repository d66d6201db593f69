#pragma once
#include "engine/data/Enumeration.h"

// Where the next shot is played from: a drop, where the ball lies, or the same place again.
ENUM(ShotResultAction, Drop, Normal, Rehit)
