#pragma once
#include "world/World.h"

namespace localserver {

// Matches survive a restart of the server as interrupted ones, which their players can resume as usual.
void WriteMatches(const World& world, pugi::xml_node root);
void ReadMatches(World& world, const pugi::xml_node& root);  // once the players are known

}  // namespace localserver
