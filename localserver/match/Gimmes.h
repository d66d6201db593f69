#pragma once
#include "match/Match.h"

double GimmeFeet(const World& world, const Match& match, const Player& player);  // the longest gimme; 0: none
