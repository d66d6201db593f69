#pragma once
#include "engine/data/Enumeration.h"

struct MaterialDef {
  NESTED_ENUM(MatchRule, Exact, Substring, Regex)  // how the name of a material is compared
};
