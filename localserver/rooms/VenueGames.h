#pragma once
#include "contests/Rules.h"

// The cycle of a venue's room: a countdown, a game, a look at the results, and the next countdown. Room.h isn't
// included, since all kinds of contests meet where this is needed.
extern const ContestRules kVenueGameRules;
