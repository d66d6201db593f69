#pragma once
#include "match/Match.h"

double GimmeFeet(const World& world, const Match& match, const Player& player);  // from how far a putt is given
