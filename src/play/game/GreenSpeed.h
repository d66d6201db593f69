/*
 * Lists speeds of greens and winds. Neither list runs from slow to fast.
 */
#pragma once
#include "engine/data/Enumeration.h"

ENUM(GreenSpeed, Slow, Standard, Fast, VeryFast, Tournament, Championship, UltraSlow, SuperSlow, SuperFast, UltraFast,
     Faster)
ENUM(WindSpeed, Slow, Default, Fast, DeadCalm)
