#pragma once
#include "contests/Rules.h"

namespace localserver {

// A venue's room repeats countdown, game and results. Room.h isn't included, because contests/Kinds.cpp only needs the
// rules.
extern const ContestRules kVenueGameRules;

}  // namespace localserver
