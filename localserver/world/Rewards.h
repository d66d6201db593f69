#pragma once
#include "World.h"

namespace localserver {

struct Ware;

// Gives the player what a ware stands for: the parts of a bundle, a new level, or an item.
void Provide(const World& world, Player& player, const Ware& ware, int count);

// Grants a reward in the format of replies. An apparel pack is opened, and its cards are added to `reward`.
void Grant(const World& world, Player& player, pugi::xml_node reward);

}  // namespace localserver
