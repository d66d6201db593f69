#pragma once
#include "contests/Contest.h"

class World;

// The purse of a club's tournament: what its creator gave, and the fees of all who have entered. The creator chose by
// which rule it is divided. Every credit of it goes to somebody.
void DividePurse(Contest& tournament);                // anew, since somebody has entered
void SettlePurse(World& world, Contest& tournament);  // at the end, when it is known how many have played
