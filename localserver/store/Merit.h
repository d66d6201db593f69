#pragma once
#include "store/Catalogue.h"

// How good a club or a ball is, by the figures that its card in the store shows.

bool IsAsGood(const Ware& one, const Ware& other);          // in each of them
const Ware* BestOf(const std::vector<const Ware*>& wares);  // none: there are none
