#pragma once
#include "world/World.h"

// Games with others outlast the server as interrupted ones. Who wants to go on has to come back as usual.
void WriteMatches(const World& world, pugi::xml_node root);
void ReadMatches(World& world, const pugi::xml_node& root);  // once the players are known
