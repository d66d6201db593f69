#pragma once
#include "World.h"

struct Ware;

// What having a ware means: the parts of a bundle, a new level, or more among the belongings.
void Provide(const World& world, Player& player, const Ware& ware, int count);

// A reward as replies write it, with Type, Code and Quantity. An apparel pack is opened: its cards join the reward.
void Grant(const World& world, Player& player, pugi::xml_node reward);
