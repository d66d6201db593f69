#pragma once
#include "contests/Contest.h"

namespace localserver {

class World;

// The purse of a club's tournament: the creator's contribution and all entry fees. It is divided completely, by the
// rule that the creator has chosen.
void DividePurse(Contest& tournament);                // again after each entry
void SettlePurse(World& world, Contest& tournament);  // at the end, among the players who have a result

}  // namespace localserver
