#pragma once
#include "engine/data/Enumeration.h"

// The contest between country clubs.
struct TurfWarData {
  NESTED_ENUM(TurfWarState, None, Active, CallToArms, Pooled)
};
struct Season {
  NESTED_ENUM(SeasonType, None, CountryClub, TurfWar)
};
