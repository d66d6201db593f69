#pragma once
#include "World.h"

// A reward as replies write it, with Type, Code and Quantity. An apparel pack is opened: its cards join the reward.
void Grant(const World& world, Player& player, pugi::xml_node reward);
