#pragma once
#include "match/Match.h"

namespace localserver {

double GimmeFeet(const World& world, const Match& match, const Player& player);  // the longest gimme; 0: none

}  // namespace localserver
