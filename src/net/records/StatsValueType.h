#pragma once
#include "engine/data/Enumeration.h"

ENUM(StatsValueType, Float, Integer, Percentage, Foot, Yard, Bool, Dollar, Record, TieLessRecord, Other)
