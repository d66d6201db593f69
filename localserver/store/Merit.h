#pragma once
#include "store/Catalogue.h"

namespace localserver {

// Compares clubs and balls by the figures that the store shows.

bool IsAsGood(const Ware& one, const Ware& other);          // in every figure
const Ware* BestOf(const std::vector<const Ware*>& wares);  // null if the list is empty

}  // namespace localserver
