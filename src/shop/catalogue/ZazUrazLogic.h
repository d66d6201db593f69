#pragma once
#include "engine/data/Enumeration.h"

namespace ZazUrazLogic {
ENUM(ZazUrazDepartment, Clubs, Balls, Accessories, Brands, ClubSets, CoinGear, Apparel,
     ZazUrazRecommendedItemSubscriptions, None)
}
